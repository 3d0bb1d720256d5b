namespace Vantaro;

public sealed partial class TableTennisMainNavigation
{
    public void PushProfile() => Push(Layer<ProfileLayer>());

    public void PushTraining(AttributeType attributeType) => Layer<TrainingView>().Show(attributeType);

    public void PushTraining(SkillType skillType) => Layer<TrainingAspectLayer>().Show(skillType);
}

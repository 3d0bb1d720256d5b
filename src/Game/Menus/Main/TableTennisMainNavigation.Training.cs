namespace Vantaro;

public sealed partial class TableTennisMainNavigation
{
    public void PushProfile() => Push(Layer<ProfileLayer>());

    public void PushTraining(AttributeType attributeType) => Layer<TrainingView>().Show(attributeType);

    public void PushTraining(SkillType skillType)
    {
        if (skillType is not (SkillType.球拍 or SkillType.速度))
            Layer<TrainingAspectLayer>().Show(skillType);
    }
}

/*
 * Opens the profile and the training screens.
 */
namespace Vantaro;

public sealed partial class TableTennisMainNavigation
{
    public void PushProfile() => Push(Layer<ProfileLayer>());

    public void PushTraining(AttributeType attributeType) => Layer<TrainingView>().Show(attributeType);

    public void PushTraining(SkillType skillType)
    {
        // These two skills lead to the equipment shop instead of a training layer: 球拍 to the
        // rackets, 速度 to the shoes.
        if (skillType is SkillType.球拍 or SkillType.速度)
            PushEquipmentShop(skillType == SkillType.球拍 ? ItemType.Racket : ItemType.Shoe);
        else
            Layer<TrainingAspectLayer>().Show(skillType);
    }
}

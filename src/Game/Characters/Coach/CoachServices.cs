/*
 * Asks Navigation for the trainer's dialog layer on each access.
 */
namespace Vantaro;

public partial class Game
{
    public TrainerDialogLayer TrainerDialog => Navigation.Layer<TrainerDialogLayer>();
}

namespace Vantaro;

/// <summary>Tells the player of damaged files and of saves that fail, as soon as a dialog disturbs nothing.</summary>
public sealed class SavingNotices : GameComponent
{
    protected override void Update()
    {
        if (Game.Navigation is not { IsFree: true, TopLayer: MenuScreen { IsEntered: true } })
            return;
        if (Game.BrokenFiles.HasUntold)
        {
            foreach (var file in Game.BrokenFiles.TakeUntold())
                Game.Dialog.ShowOk("Damaged File", file.Message, "Ok");
        }
        else if (Game.UnsavedFiles.TakeUntold())
        {
            var folder = Path.GetFullPath(Game.DataFolder).Replace('[', '(').Replace(']', ')');
            var text = $"Your progress can't be saved in\n[FFD64A]{folder}[-]\nIs the disk full? The game keeps trying until you close it.";
            Game.Dialog.ShowOk("Can't Save", text, "Ok");
        }
    }
}

/*
 * Shows a button that switches between the defined opponents, and below it the name and median
 * speeds of the one chosen. Each press reads the definition anew by the button's index.
 */
namespace Vantaro.Workbench;

/// <summary>The switch between the characters of the racket opponents, and the tuning that it has chosen.</summary>
public sealed class RacketOpponentsBench : Bench
{
    public override void Build(Game game)
    {
        var definitions = game.Config.Get<AiPlayerDefinitions>();
        var button = new AiTestButton(definitions, MatchParams.CreateDefault(game));
        var tuning = new Label("", TextStyles.Body(28));
        game.Scene.Add(new WidgetView(new Widget { new Veil(1), button.At(580, 260, 120, 80), tuning.At(240, 370, 800, 48) }));
        button.OnPress += ShowTuning;
        // The event comes only with a press, so the first text needs this call.
        ShowTuning();

        void ShowTuning()
        {
            var chosen = definitions.GetDefinition(button.PlayerDefinitionIndex);
            // P0 shows a share as a percentage: 0.85 reads as 85 percent.
            tuning.Text = $"{chosen.Name}: moves at {chosen.MoveSpeed.Median} m/s, swings at {chosen.ShotSpeed.Median:P0}";
        }
    }
}

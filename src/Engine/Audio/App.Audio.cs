/*
 * Makes the audio player, which reads its mix settings, on first use.
 */
namespace Vantaro.Engine;

public partial class App
{
    private AudioPlayer? audio;

    public AudioPlayer Audio => audio ??= new(this);
}

namespace Vantaro.Workbench;

/// <summary>What the menu costs while icons fly to its header, and while the energy dialog and its video are open.</summary>
public sealed class HeaderBenchmark : Benchmark
{
    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        new EnergyBench().Open(game);
        var header = game.Menu!.Header;
        yield return new("frame.flyin.ms", MedianMilliseconds(600, Fly), "ms");

        game.Energy.SetEnergy(7);
        game.EnergyDialog.Show();
        WarmUp(Frame);
        var bytes = Enumerable.Range(0, 200).Select(_ => (double)AllocatedBytes(Frame));
        yield return new("alloc.energydialog.bytes", Percentile(bytes, 0.95), "bytes");

        game.EnergyDialog.OnBuy();
        yield return new("draw.video.ms", DrawMilliseconds(host, game), "ms");

        void Frame() => game.Frame(ScratchGame.FrameSeconds);

        void Fly()
        {
            if (header.Coins.CanUpdate)
                header.Coins.AnimateGetMoney(header.Energy.Pill, 350);
            Frame();
        }
    }
}

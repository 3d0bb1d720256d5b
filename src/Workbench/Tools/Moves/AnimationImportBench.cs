/*
 * Puts one character on the bench with two components that share it: the import, which plays clips
 * to measure them, and the preview, which loops the chosen clip. Both pose the same model, so a
 * replay first stops the import, and an import first stops the preview. The sliders write into the
 * preview, whose loop reads them anew on each round, while the readout is put together from the
 * import's results and the last save.
 */
namespace Vantaro.Workbench;

/// <summary>Holds the clips' records against the posed body, and replays one clip within its ranges.</summary>
public sealed class AnimationImportBench : ToolBench
{
    private KineticAnimationImport import = null!;
    private KineticAnimationPreview preview = null!;
    private string saved = "";

    protected override void SetUp()
    {
        var character = AddCharacter();
        import = Scene.Add(new KineticAnimationImport(character));
        preview = Scene.Add(new KineticAnimationPreview(character) { AnimEnum = KineticAnimationsStateEnum.ForehandTopspin1 });
        preview.PlayMoveElement();
        LookFromTheFront();
        Readout(Report);

        var records = import.Records();
        Choice("Clip", preview.AnimEnum, clip => preview.AnimEnum = clip);
        Button("Import it", () => Import([import.Record(preview.AnimEnum)]));
        Button("Import all", () => Import([.. records.HitAnimations, .. records.ServeHitAnimations, .. records.MoveAnimations]));
        Button("Save the copies", () => saved = import.Save() is { } file ? $"\nSaved as {file}" : "\nThe file could not be written.");
        // The import goes first: stopping it turns the character's own body on again, without
        // which the replayed clip would not show on it.
        Button("Replay", () =>
        {
            import.StopImporting();
            preview.PlayMoveElement();
        });
        Button("Stop", preview.StopMoveElement);
        TimeScaleSlider(0.5f);
        AddFactors();
    }

    private void AddFactors()
    {
        Slider("Hit aside", -1, 1, 0, x => preview.HitAdjust = preview.HitAdjust with { X = x });
        Slider("Hit higher", -1, 1, 0, y => preview.HitAdjust = preview.HitAdjust with { Y = y });
        Slider("Hit ahead", -1, 1, 0, z => preview.HitAdjust = preview.HitAdjust with { Z = z });
        Slider("Move aside", -1, 1, 0, x => preview.XAdjust = x);
        Slider("Move ahead", -1, 1, 0, z => preview.ZAdjust = z);
        Slider("Turn", -1, 1, 0, angle => preview.AngleAdjust = angle);
        Switch("Ease the turn", false, isOn => preview.UseSmoothStep = isOn);
        Slider("Seconds between", 0, 2, preview.DurationBetweenLoop, seconds => preview.DurationBetweenLoop = seconds);
    }

    private void Import(IEnumerable<MoveAnimationInfo> records)
    {
        // The preview's loop would otherwise go on placing the character and adding elements while
        // the import poses the same model.
        preview.StopMoveElement();
        import.ImportAnimations(records);
    }

    /// <summary>
    /// Lists hits alone, since offset and degrees are 0 for other records. An offset of 0.031 shows
    /// as 3.1 cm, in red because it is over the limit of 0.02.
    /// </summary>
    private string Report()
    {
        var lines = import.Imported.Where(record => record.Given is HitAnimationInfo).Select(record
            => $"\n[{(record.Differs ? "FF8080" : "7CFF9B")}]{record.Given.AnimatorStateName}[-]"
            + $"   {record.Offset * 100:0.0} cm, {record.Degrees:0}° from its record");
        var doing = import.ImportingAnimation is { } current ? $"Importing {current.AnimatorStateName}" : preview.AnimEnum.ToString();
        return doing + string.Concat(lines) + saved;
    }
}

namespace Vantaro;

/// <summary>A character's body in a scene. It faces +z and takes its pose and face from whoever moves it.</summary>
public class CharacterModel(BodyDetail detail) : GameComponent, IVisual
{
    private readonly CharacterFigure figure = new(detail);
    private readonly HairSwing hairSwing = new();
    private readonly ShadowSpot shadow = new();

    public Outfit Outfit => figure.Outfit;

    /// <inheritdoc cref="CharacterFigure.Bones"/>
    public Span<Matrix4x4> Bones => figure.Bones;

    public FaceExpression Face
    {
        get => figure.Face;
        set => figure.Face = value;
    }

    public BallSpot Spot
    {
        get => figure.Spot;
        set => figure.Spot = value;
    }

    /// <summary>Hair follows a body that has taken its pose.</summary>
    protected override int Order => FrameOrder.Marks;

    public void Dress(Outfit outfit) => figure.Outfit = outfit;

    /// <summary>Dresses it for a use, which decides the parts that fade in the <see cref="Spot"/>.</summary>
    public void Dress(Outfit outfit, CustomisationConfig.ShaderUseType useType)
    {
        figure.SurfacesWithSpot = Game.Config.Get<CustomisationConfig>().SurfacesUpdatedWithBallPos(useType);
        Dress(outfit with { });
    }

    public void Submit(RenderQueue queue)
    {
        figure.Submit(queue, Game.BodyMeshes, Transform.Matrix);
        if (queue.Quality.HasShadows)
            return;
        var hips = Vector3.Transform(Skeleton.Rest(Joint.Hips), Bones[(int)Joint.Hips] * Transform.Matrix);
        shadow.Submit(queue, hips with { Y = Transform.Position.Y }, radius: 0.5f, Color.Hex(0x060A30, 0.5f));
    }

    protected override void LateUpdate()
    {
        if (figure.HasTail)
            figure.TailSwing = hairSwing.Follow(Bones[(int)Joint.Head] * Transform.Matrix, Game.Clock.Delta);
    }
}

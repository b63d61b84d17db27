using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>Who is to walk on a navigation mesh, and how finely it is made. Metres and degrees.</summary>
public sealed record NavigationSettings
{
    public float Radius { get; init; } = 0.35f;
    public float Height { get; init; } = 1.8f;
    public float StepHeight { get; init; } = 0.3f;
    public float MaxSlope { get; init; } = 45;
    public float CellSize { get; init; } = 0.35f / 3;

    /// <summary>The longest side of a rectangle. Costs and floods see the level no finer than this.</summary>
    public float MaxNodeSize { get; init; } = 4;

    /// <summary>Colliders on other layers are not there for the bake.</summary>
    public LayerMask Layers { get; init; } = LayerMask.All;

    /// <summary>
    /// Places that can be reached, such as spawn points. If there are any, what is joined neither to one of them nor to
    /// the end of a link is left out: roofs, table tops, the insides of things.
    /// </summary>
    public Vector3[] Anchors { get; init; } = [];
}

using Engine.Content;

namespace Engine.Ui;

/// <summary>
/// A wash of its image's colour over the scene, below all canvases, that thickens towards the corners. The graphics
/// card draws it, so it may cover the screen and change in every frame without a pixel being repainted.
/// </summary>
public sealed class Vignette : Sprite
{
    /// <summary>Where it begins, from 0 in the middle to 1 in the corners. Far below 0, it is even.</summary>
    [field: Serialized]
    public float Start { get; init; }
}

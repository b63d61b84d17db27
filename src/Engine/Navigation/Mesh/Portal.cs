namespace Engine.Navigation;

/// <summary>A stretch of a tile's side through which the tile <c>Target</c> is reached, with its ends along that side.</summary>
internal readonly record struct Portal(
    int Target,
    float From,
    float To,
    Side Side,
    bool StartsAtBorder,
    bool EndsAtBorder
);

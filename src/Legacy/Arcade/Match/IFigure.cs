namespace Legacy.Arcade.Match;

/// <summary>What brains take for an opponent, and shots can hit.</summary>
internal interface IFigure
{
    ArcadeSide Side { get; }

    bool IsDown { get; }

    /// <summary>On the floor.</summary>
    Vector3 Feet { get; }

    Vector3 Eyes { get; }
}

namespace Content.Levels;

/// <summary>What a solid is made of, for footsteps and bullets.</summary>
internal enum Surface
{
    Concrete,
    Marble,
    Wood,
    Carpet,
    Metal,
    Glass,
}

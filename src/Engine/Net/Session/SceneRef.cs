namespace Engine.Net;

/// <summary>The level of a session, as a number that the game's scene manager understands. The default names none.</summary>
public readonly record struct SceneRef(uint Raw)
{
    public static SceneRef None => default;

    public bool IsValid => Raw != 0;

    public override string ToString() => IsValid ? $"[Scene:{Raw}]" : "[Scene:None]";
}

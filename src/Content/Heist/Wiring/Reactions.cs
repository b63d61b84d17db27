using Content.Levels;

namespace Content.Heist;

internal static class Reactions
{
    /// <summary>Begins the list of what the signal sets off.</summary>
    public static Reaction When(this LevelWiring wiring, Signal signal) =>
        new(wiring.Root.AddChild($"When {signal} #{wiring.Root.Children.Length}"), signal);
}

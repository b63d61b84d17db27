/*
 * Pairs each surface with an entry that makes its physics material; Made builds each row of the
 * table from a friction and a bounciness.
 */
using Content.Baking;
using Engine.Physics;

namespace Content.Levels;

/// <summary>The physics material of each surface; it bears the surface's name.</summary>
[Package("Materials")]
internal static class Surfaces
{
    /// <summary>
    /// Looking up a missing key throws, so a new member of Surface needs a row here too.
    /// </summary>
    public static Dictionary<Surface, Entry<PhysicsMaterial>> Materials { get; } =
        new()
        {
            [Surface.Concrete] = Made(Surface.Concrete, friction: 0.7f, bounciness: 0.1f),
            [Surface.Marble] = Made(Surface.Marble, friction: 0.45f, bounciness: 0.15f),
            [Surface.Wood] = Made(Surface.Wood, friction: 0.55f, bounciness: 0.12f),
            [Surface.Carpet] = Made(Surface.Carpet, friction: 0.9f, bounciness: 0),
            [Surface.Metal] = Made(Surface.Metal, friction: 0.4f, bounciness: 0.15f),
            [Surface.Glass] = Made(Surface.Glass, friction: 0.3f, bounciness: 0.1f),
        };

    /// <summary>
    /// Both names come from the enum member: Wood gives a material named Wood in an entry named
    /// WoodSurface, so renaming the member renames both.
    /// </summary>
    private static Entry<PhysicsMaterial> Made(Surface surface, float friction, float bounciness) =>
        new(
            () =>
                new PhysicsMaterial
                {
                    Name = $"{surface}",
                    Friction = friction,
                    Bounciness = bounciness,
                },
            $"{surface}Surface"
        );
}

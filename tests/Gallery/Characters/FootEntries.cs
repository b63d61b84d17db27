/*
 * Puts three characters on a slope of a real level, to show how their feet meet it. Feet makes an
 * entry for each pair of slope and pace, six in all; an entry bakes its level, enters the
 * characters at the low end, middle and high end, and waits for them to settle before any of them
 * walks.
 */
using Content.Levels;
using Engine.Async;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Presentation;
using Support;

namespace Gallery.Characters;

/// <summary>How a match's characters stand and walk where the ground isn't level.</summary>
internal static class FootEntries
{
    /// <summary>
    /// Low and High are points on the ground, heights included, and give both the places to stand
    /// and the way up. Eye is where the camera stands.
    /// </summary>
    private static readonly (string Name, Func<LevelBuilder> Draw, Vector3 Low, Vector3 High, Vector3 Eye)[] Slopes =
    [
        ("Ramp", Granitevault.Draw, new(25.4f, -2.34f, 24), new(25.4f, -1.07f, 21), new(21.6f, -1, 22.4f)),
        ("StoneStair", Cornerhold.Draw, new(6.4f, 2, 26.5f), new(4.6f, 3.2f, 26.5f), new(5.5f, 3.1f, 24.8f)),
        ("StaffStair", Marketrow.Draw, new(-12.6f, 1.7f, 5.8f), new(-14.2f, 2.9f, 5.8f), new(-13.4f, 2.9f, 6.9f)),
    ];

    /// <summary>One looks up, one crouches and one looks down; standing, or half a second after they began to walk.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> Feet() =>
        from slope in Slopes
        from pace in new[] { 0, 0.35f }
        select new Entry(
            $"FeetOn{slope.Name}{(pace > 0 ? "Walking" : "")}",
            async stage =>
            {
                stage.Add(slope.Draw().Bake());
                var (room, middle) = (await FittingRoom.OpenAsync(), Vector3.Lerp(slope.Low, slope.High, 0.5f));
                stage.LookFrom(slope.Eye, middle + new Vector3(0, 0.2f, 0), 65);
                var up = (slope.High - slope.Low).Flat;
                // Yaw 0 looks along +z, hence X before Z. On the ramp the way up is (0, -3), which
                // gives 180 degrees.
                var heading = float.RadiansToDegrees(MathF.Atan2(up.X, up.Z));
                CharacterRenderRoot[] all =
                [
                    room.Enter("Tavrin", "Drover", slope.Low, heading),
                    room.Enter("Teller", "Drover", middle, heading + 110),
                    room.Enter("Benvar", "Drover", slope.High, heading + 180),
                ];
                all[1].SceneObject.Require<Puppet>().Input.DesiresCrouching = true;
                await Frame.Until(() => Array.TrueForAll(all, one => one.CurrentFirearmRenderer is not null));
                await Frame.Delay(TimeSpan.FromSeconds(1));
                foreach (var one in all)
                {
                    // Comes last, so that At counts from the first step. Movement follows each
                    // one's own heading: the first climbs and the last descends. A pace of 0
                    // leaves them standing.
                    one.SceneObject.Require<Puppet>().Input.DesiredMovementFraction = new(0, pace);
                }
            }
        )
        {
            At = 0.5,
        };
}

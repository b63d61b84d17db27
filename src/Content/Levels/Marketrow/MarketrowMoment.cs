using Content.Geometry;
using Content.Lighting;
using Content.Materials;
using Content.Sounds;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Levels;

/// <summary>
/// The vault opens: the corridor's lamps go out one by one towards whoever looks, the end of the hall falls dark, and gold
/// light runs down to the star. It stays so for the rest of the night.
/// </summary>
internal static class MarketrowMoment
{
    private const float CorridorFront = 17;
    private const float VaultFront = 27.4f;
    private const uint GoldLight = 0xFFB04C;

    /// <summary>Of the five strip lamps, from the vault on.</summary>
    private static readonly float[] Lamps = [26.2f, 24.2f, 22.2f, 20.2f, 18];

    public static void Stage(LevelWiring wiring, LevelBuilder level)
    {
        var (before, after) = (level.BakeLight(), level.BakeLight(Relight));
        after.Name = "Golden light";

        // Not before the door has swung open: whoever has watched that can still get out of their sight. They go towards the
        // gold, which leads the tellers to where the wall hides the corridor.
        wiring.DrawEyes(
            MarketrowStory.VaultOpened,
            new(0, 2, 36),
            new(new(-9, 0, 0.6f), new(9, 4, CorridorFront)),
            delay: 7
        );
        wiring.ChangeLight(
            MarketrowStory.VaultOpened,
            before,
            after,
            seconds: 3.4f,
            [
                wiring.Heard("Held note", 2.5f, new(0, 2, 24), MachineSounds.Alarm.Clip("HeldNote")),
                wiring.Heard(
                    "Gasp",
                    3.1f,
                    new(2, 2, 8),
                    VoiceSounds.Woman.Clip(VoicePlayer.NameOf(VoiceLines.FearGasp))
                ),
                .. Lamps.Select(
                    (z, i) =>
                        new SwitchInTurnOnNetworkValueChanged.Step
                        {
                            Seconds = 1.2f + 0.25f * i,
                            Shown = DeadLamp(wiring, z),
                        }
                ),
            ]
        );
    }

    public static void Relight(LightingPlan plan)
    {
        plan.PutOut(IsDark, rest: 0.005f);
        for (var i = 0; i < plan.Lamps.Count; i++)
            plan.Lamps[i] = Dimmed(plan.Lamps[i]);
        foreach (
            var (z, strength) in (List<(float, float)>)
                [(25.4f, 6), (22.4f, 6), (19.4f, 6), (15.6f, 9), (13, 8), (10.4f, 6.5f), (7.8f, 4)]
        )
            plan.Lamps.Add(
                new(new(0, 1.9f, z), Color.Hex(GoldLight), strength)
                {
                    Range = 6,
                    Radius = 0.5f,
                    Direction = z < CorridorFront ? -Vector3.UnitY : default,
                    SpotAngle = 110,
                }
            );

        // Rain light from the street, or whoever stands beside the gold would be a black shape.
        foreach (var x in (float[])[-6.5f, 6.5f])
        foreach (var (z, strength) in (List<(float, float)>)[(5, 6.5f), (13.6f, 4.5f)])
            plan.Lamps.Add(new(new(x, 4.4f, z), Color.Hex(0x7C9CD8), strength) { Range = 9, Radius = 0.8f });

        // What comes through the arch hangs in the air.
        plan.Lamps.Add(
            new(new(0, 2.9f, CorridorFront), Color.Hex(GoldLight), 14)
            {
                Range = 12,
                Radius = 0.3f,
                Direction = new Vector3(0, -0.3f, -1),
                SpotAngle = 52,
                Beam = 7,
            }
        );
    }

    /// <summary>The vault's turn to gold; those of the hall that are left sink to a third.</summary>
    private static Lamp Dimmed(Lamp lamp)
    {
        var at = lamp.Position;
        if (MathF.Abs(at.X) < 5 && at.Z is > VaultFront and < 37 && at.Y < 4)
            return lamp with { Color = Color.Hex(GoldLight), Intensity = lamp.Intensity * 2.4f };

        return IsInHall(at) && !IsDark(at) ? lamp with { Intensity = lamp.Intensity / 3 } : lamp;
    }

    /// <summary>Whether it is a lamp that goes out: those of the corridor and of the hall's last bay.</summary>
    private static bool IsDark(Vector3 at) =>
        IsInHall(at) && at.Z > 12 && at.Y > 2 || MathF.Abs(at.X) < 2.4f && at.Z is > CorridorFront and < VaultFront;

    private static bool IsInHall(Vector3 at) => MathF.Abs(at.X) < 9.1f && at.Z is > 0.6f and < 16.7f && at.Y < 10;

    /// <summary>A sleeve over one lamp, which clicks as it comes.</summary>
    private static SceneObject DeadLamp(LevelWiring wiring, float z)
    {
        var lamp = wiring.Root.AddChild(
            LevelBuilder.Movable(
                $"Dead lamp {z}",
                static tube => tube.Use(Palette.DarkSteel).Box(new(0, -0.07f, 0), new(1.64f, 0.1f, 0.3f), 0.01f)
            )
        );
        lamp.Transform.LocalPosition = new(0, 3.85f, z);
        var click = lamp.AddEmitter(Emitters.Middle);
        (click.Clip, click.PlayOnAwake) = (MachineSounds.Alarm.Clip("AlarmButton"), true);
        lamp.IsActive = false;
        return lamp;
    }
}

using Content.Geometry;
using Content.Lighting;
using Content.Materials;
using Content.Sounds;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Levels;

/// <summary>The blackout: the whole house goes dark but for the showcases, which have batteries.</summary>
internal static class CornerholdMoment
{
    /// <summary>The names of the lights in which an evening begins.</summary>
    public const string UsualLight = "Evening";
    public const string ClosedLight = "After hours";

    /// <summary>Nothing within so many metres of a case goes out.</summary>
    private const float NearCase = 0.75f;

    private const uint EmergencyLight = 0x9CE8D4;
    private const float BlackoutSeconds = 0.12f;

    private static readonly Bounds House = new(new(0.2f, -3.7f, 0.2f), new(35.9f, 9.6f, 27.8f));
    private static readonly Bounds SaleRoom = new(new(9.9f, 0, 6.9f), new(26.1f, 9.6f, 20.1f));

    private static readonly Bounds[] Cases =
    [
        .. Cornerhold
            .Plan.Rooms.SelectMany(room => room.Solids)
            .Where(solid => solid.Kind == "showcase")
            .Select(solid => solid.Bounds.Expanded(NearCase)),
    ];

    /// <summary>Seconds after which each case is lit again, in the order of the plan.</summary>
    private static readonly float[] Clicks = [0.85f, 0.4f, 0.6f];

    public static void Stage(LevelWiring wiring, LevelBuilder level)
    {
        var (before, after) = (level.BakeLight(), level.BakeLight(Relight));
        (before.Name, after.Name) = (UsualLight, "Blackout");
        var closed = wiring.Root.Parent!.AddChild(Cornerhold.Draw().BakeLight(AfterHours));
        (closed.Name, closed.IsActive) = (ClosedLight, false);
        closed.ShareRooms(
            before,
            room => !Array.Exists(Cornerhold.Plan.Rooms, each => each.Id == room && IsForGuests(each))
        );
        wiring.DrawEyes(CornerholdStory.PowerCut, new(18, 1.6f, 14.6f), House with { Min = default }, delay: 1);
        var hum = wiring.Root.AddChild("Hum");
        hum.Transform.LocalPosition = new(3.5f, -2.4f, 12);
        var sound = hum.AddEmitter(Emitters.Far);
        sound.Clip = Ambiences.Bank.Clip("TransformerLoop");
        sound.Loop = sound.PlayOnAwake = true;
        var click = MachineSounds.Alarm.Clip("AlarmButton");
        var room = new Vector3(18, 1.6f, 12);
        wiring.ChangeLight(
            CornerholdStory.PowerCut,
            before,
            after,
            BlackoutSeconds,
            [
                new() { Hidden = hum },
                new() { Seconds = BlackoutSeconds, Hidden = closed },
                .. Cornerhold
                    .Plan.Rooms.Where(IsDark)
                    .Select(room => new SwitchInTurnOnNetworkValueChanged.Step
                    {
                        Seconds = 0.9f,
                        Shown = EmergencyLamps(wiring, room),
                    }),
                .. Cases.Index().SelectMany(each => OutFor(wiring, each.Index, each.Item)),
                wiring.Heard("Clack", 0, new(7.4f, -2.2f, 15.6f), click),
                wiring.Heard("Left case", 0.4f, new(12.6f, 1.5f, 16.3f), click),
                wiring.Heard("Right case", 0.6f, new(23.4f, 1.5f, 16.3f), click),
                wiring.Heard("Podium", 0.85f, new(18, 1.5f, 14.6f), click),
                wiring.Heard("Gasp", 1, room, VoiceSounds.Woman.Clip(VoicePlayer.NameOf(VoiceLines.FearGasp))),
                wiring.Heard("Fallen glass", 1.4f, room + new Vector3(5, 0, -3), PropSounds.Glass.Clip("GlassBreak")),
            ]
        );
    }

    /// <summary>Each case takes a moment to find its battery: first the sides, and the podium last.</summary>
    private static SwitchInTurnOnNetworkValueChanged.Step[] OutFor(LevelWiring wiring, int number, Bounds around)
    {
        var glass = around.Expanded(-NearCase);
        var dark = wiring.Root.AddChild(
            LevelBuilder.Movable(
                $"Dark case {number}",
                cover =>
                    cover
                        .Use(Palette.Plain(0x040406))
                        .Block(
                            glass.Min with { Y = glass.Max.Y - 0.52f } - new Vector3(0.03f, 0, 0.03f),
                            glass.Max + new Vector3(0.03f)
                        )
            )
        );
        dark.IsActive = false;
        return [new() { Seconds = 0.1f, Shown = dark }, new() { Seconds = Clicks[number], Hidden = dark }];
    }

    /// <summary>Nobody wastes light on empty rooms: where there are guests else, every second lamp is out.</summary>
    public static void AfterHours(LightingPlan plan)
    {
        // What is bluer than a flame comes through a window. Lamps of one kind hang at one height.
        var dark = (
            from room in Cornerhold.Plan.Rooms
            where IsForGuests(room)
            from kind in plan
                .Lamps.Where(lamp =>
                    lamp.Color.R > lamp.Color.B && room.Bounds.Contains(lamp.Position) && IsOut(lamp.Position)
                )
                .GroupBy(lamp => (int)(4 * lamp.Position.Y))
            from lamp in kind.OrderBy(lamp => lamp.Position.X)
                .ThenBy(lamp => lamp.Position.Z)
                .Where((_, i) => i % 2 == 1)
            select lamp.Position
        ).ToList();
        plan.PutOut(at => dark.Exists(lamp => IsBodyOf(lamp, at)), rest: 0);

        static bool IsBodyOf(Vector3 lamp, Vector3 at) =>
            (lamp - at).Flat.Length() < 0.7f && MathF.Abs(lamp.Y - at.Y) < 2;
    }

    /// <summary>A small lamp with a battery over each way out of a room.</summary>
    private static IEnumerable<Pose> LampsOf(PlanRoom room) =>
        from opening in Cornerhold.Plan.Openings
        where opening.IsWalked && (opening.First == room || opening.Second == room)
        let side = opening.First == room ? -1 : 1
        let hole = opening.Hole
        let height = MathF.Min(hole.Height + 0.24f, room.Bounds.Max.Y - opening.Sill.Position.Y - 0.2f)
        select opening.Sill
            * new Pose(new(0, height, side * (hole.Depth / 2 + 0.05f)), Quaternion.Euler(0, side < 0 ? 0 : 180));

    private static bool IsForGuests(PlanRoom room) => room.Use == RoomUse.Public && !room.IsUnderSky;

    private static bool IsDark(PlanRoom room) => !room.IsUnderSky && room.Id != "hall";

    private static SceneObject EmergencyLamps(LevelWiring wiring, PlanRoom room)
    {
        var middle = room.Bounds.Center;
        var lamps = wiring.Root.AddChild(
            LevelBuilder.Movable(
                $"Emergency lamps {room.Id}",
                level =>
                {
                    foreach (var lamp in LampsOf(room))
                    {
                        using var _ = level.At(lamp with { Position = lamp.Position - middle });
                        level.Use(Palette.DarkSteel).Box(new(0, 0, -0.02f), new(0.34f, 0.14f, 0.07f), 0.01f);
                        level.Use(Palette.Glow(EmergencyLight, 3)).Picture(new(0, 0, -0.058f), new(0.3f, 0.1f));
                    }
                }
            )
        );
        lamps.Transform.LocalPosition = middle;
        lamps.IsActive = false;
        return lamps;
    }

    /// <summary>
    /// In the sale room only the cases burn. Elsewhere one has to find one's way for the rest of the evening: by what comes
    /// through the windows, and by the lamps over the doors.
    /// </summary>
    public static void Relight(LightingPlan plan)
    {
        plan.PutOut(at => IsOut(at) && SaleRoom.Contains(at), rest: 0.045f);
        plan.PutOut(at => IsOut(at) && !SaleRoom.Contains(at), rest: 0.15f);

        // What is left of a picture's lamp would still light its picture, which is so near.
        for (var i = 0; i < plan.Lamps.Count; i++)
            if (plan.Lamps[i].Range < 5 && IsOut(plan.Lamps[i].Position))
                plan.Lamps[i] = plan.Lamps[i] with { Intensity = 0 };

        // The eye gets used to the dark, and the cases are all that there is to see by.
        for (var i = 0; i < plan.Lamps.Count; i++)
            if (House.Contains(plan.Lamps[i].Position) && !IsOut(plan.Lamps[i].Position))
                plan.Lamps[i] = plan.Lamps[i] with { Intensity = plan.Lamps[i].Intensity * 3.6f, Range = 5.5f };

        foreach (var room in Cornerhold.Plan.Rooms.Where(IsDark))
        {
            // A large room with one door has to make do with its one lamp.
            var lamps = LampsOf(room).ToList();
            var strength = 4 * Math.Clamp(room.Area.Width * room.Area.Height / (15 * lamps.Count), 1, 2.4f);
            foreach (var lamp in lamps)
                plan.Lamps.Add(
                    new(lamp.TransformPoint(new(0, -0.05f, -0.3f)), Color.Hex(EmergencyLight), strength)
                    {
                        Range = 8,
                        Radius = 0.15f,
                        Direction = lamp.TransformDirection(new(0, -0.6f, -1)),
                        SpotAngle = 165,
                    }
                );
        }

        // Stairs are far from any door, and nobody should have to feel for the next step.
        foreach (var ramp in Cornerhold.Plan.Rooms.Where(IsDark).SelectMany(room => room.Ramps))
        foreach (var share in (float[])[0.25f, 0.75f])
        {
            var step = Vector3.Lerp(ramp.Foot.Position, ramp.Foot.Position + ramp.Foot.Forward * ramp.Run, share);
            plan.Lamps.Add(
                new(step with { Y = ramp.HeightAt(step) + 1.9f }, Color.Hex(EmergencyLight), 1.6f)
                {
                    Range = 5,
                    Radius = 0.3f,
                }
            );
        }

        // And the coal chute, by which one comes to the switch, is open to the street.
        plan.Lamps.Add(new(new(1.5f, -1.5f, 13.6f), Color.Hex(0x7C9CE0), 7) { Range = 7, Radius = 0.4f });

        // Each case throws its light up, too, which only shows now.
        foreach (var glass in Cases.Select(each => each.Expanded(-NearCase)))
            plan.Lamps.Add(
                new Lamp(glass.Center with { Y = glass.Max.Y + 0.05f }, Color.Hex(0xFFF0D8), 16)
                {
                    Range = 9,
                    Radius = 0.2f,
                    Direction = Vector3.UnitY,
                    SpotAngle = 44,
                    Beam = 3.4f,
                }
            );

        // So does what the moon sends through the roof.
        plan.Lamps.Add(
            new Lamp(new(18, 9.2f, 13.2f), Color.Hex(0x7C9CE0), 9)
            {
                Direction = new Vector3(0.1f, -1, -0.25f),
                SpotAngle = 50,
                Beam = 7.5f,
            }
        );
    }

    private static bool IsOut(Vector3 at) => House.Contains(at) && !Array.Exists(Cases, each => each.Contains(at));
}

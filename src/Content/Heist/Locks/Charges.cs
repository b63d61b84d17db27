using Content.Abilities;
using Content.Effects;
using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Content.Sounds;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Content.Heist;

/// <summary>Blasting charges, and the walls that they open.</summary>
internal static class Charges
{
    private const float SetSeconds = 1.5f;
    private const float FuseSeconds = 5;
    private const float FlashSeconds = 0.12f;

    /// <summary>From the blast to the alarm, whose banner would cover it.</summary>
    private const float AwedSeconds = 2.5f;

    /// <summary>From the middle of a wall's charge down to the floor.</summary>
    private const float FloorBelow = 1.3f;

    /// <summary>Of the walls that can be blown open.</summary>
    private const float WallThickness = 0.7f;

    /// <summary>One to pick up.</summary>
    public static SceneObject Lying()
    {
        var charge = LevelBuilder.Movable("Charge", Draw);
        charge.Add(
            new ObjectiveItem
            {
                _objectiveItemType = ObjectiveItemType.C4,
                _interactionPermittedPickUpItemText = "INTERACT_CHARGE_TAKE_BUTTON",
                _interactionDeniedAtCapacityText = "INTERACT_HAVE_ONE",
                _interactionInProgressPickUpItemText = "INTERACT_PICK_UP",
            }
        );
        charge
            .MakeUsable(
                InteractableType.C4,
                InteractActionType.Loot,
                1.5f,
                Hitbox.Box(new(0.6f, 0.4f, 0.6f), new(0, 0.15f, 0))
            )
            ._maxNumberOfInteractions = 1;
        return charge;
    }

    /// <summary>
    /// Whoever has a charge blows the wall here, and steps back while it beeps: then the way is open, and the whole house knows.
    /// </summary>
    public static SceneObject PutBlastSpot(this LevelWiring wiring, string name, Pose pose, Signal blown, Door wall)
    {
        var spot = wiring.Put(name, LevelBuilder.Movable("Holes", DrawHoles), pose);
        spot.Add(
            new ObjectiveItemConsumer
            {
                _requiredObjectiveItemType = ObjectiveItemType.C4,
                _interactionPermittedUseItemText = "INTERACT_CHARGE_BUTTON",
                _interactionDeniedNeedItemText = "WALL_NEEDS_CHARGE",
                _interactionInProgressUseItemText = "INTERACT_CHARGE",
            }
        );
        spot.Add<DamageDealerProxy>();
        spot.Add<SetDamageDealerProxyOnInteract>();
        spot.Add<TriggerBehaviour>();
        spot.Add(
            new TriggerOnInteraction { _triggerDelay = FuseSeconds, _enableOnInteraction = spot.AddChild(Burning()) }
        );
        spot.Add(new SpawnAndApplyLevelOnTrigger { _template = Blasts.WallBlast.Value }).ApplyLevelModifiers(0);
        spot.MakeUsable(
            InteractableType.C4,
            InteractActionType.C4,
            SetSeconds,
            Hitbox.Box(new(2, 2, 0.5f))
        )._maxNumberOfInteractions = 1;
        spot.PublishesOnTrigger(blown);

        var blast = wiring.Root.AddChild($"{name} blast");
        blast.Transform.LocalPose = pose;
        blast.AddBlast(WallThickness);
        blast.AddChild(LevelBuilder.Movable("Rubble", rubble => DrawRubble(rubble, (int)pose.Position.X)));
        blast.AddLamp("Night", new(0, 0, -0.6f), 0xA8C8FF, 7, range: 14);
        blast.AddLamp("Gold", new(0, 0, WallThickness + 0.8f), 0xFFB868, 7, range: 10);
        var flash = wiring.Root.AddChild($"{name} flash");
        flash.Transform.LocalPose = pose;
        flash.AddLamp("White", new(0, 0, -0.5f), 0xFFFFFF, 60, range: 26);
        flash.IsActive = false;
        var alarm = wiring.Root.AddChild($"{name} alarm");
        alarm.Transform.LocalPose = pose;
        alarm.Add<NetworkObject>();
        alarm.Add(new AlertMessage { _alertMessage = "ALERT_BLAST" });
        alarm.Add<SoundAlarmOnTrigger>();
        alarm.Add<TriggerBehaviour>();
        spot.AlsoOnInteraction(alarm.Add(new TriggerOnInteraction { _triggerDelay = FuseSeconds + AwedSeconds }));
        wiring
            .When(blown)
            .Hide(spot)
            .Show(blast)
            .Open(wall)
            .Do(
                new SwitchInTurnOnNetworkValueChanged
                {
                    _steps = [new() { Shown = flash }, new() { Seconds = FlashSeconds, Hidden = flash }],
                }
            );
        return spot;
    }

    /// <summary>The charge at the wall, whose eye blinks with its beeps, and faster before the end.</summary>
    private static SceneObject Burning()
    {
        var charge = LevelBuilder.Movable("Set charge", Draw);
        charge.Transform.LocalPose = new(new(0, 0, -0.02f), Quaternion.Euler(-90, 0));
        charge.IsActive = false;
        foreach (var (from, seconds, rate) in GadgetSounds.ChargeBeeps)
        {
            var eye = charge.AddParticles(
                "Eye",
                Sprites.Spark,
                new()
                {
                    StartDelay = from,
                    Duration = seconds,
                    Rate = rate,
                    Speed = default,
                    Size = new(0.3f),
                    Lifetime = new(0.09f),
                    ColorOverLife = new((0, Color.Hex(Palette.AlarmRed))),
                }
            );
            eye.Settings.PlaysOnAwake = true;
            eye.Transform.LocalPosition = new(0.04f, 0.15f, 0);
        }

        var beeps = charge.AddEmitter(Emitters.Middle);
        (beeps.Clip, beeps.PlayOnAwake) = (GadgetSounds.Placed.Clip("ChargeBeeps"), true);
        return charge;
    }

    private static void Draw(LevelBuilder charge)
    {
        foreach (var x in (float[])[-0.09f, 0, 0.09f])
            charge
                .Use(Palette.Plain(0xB89868, 0.6f))
                .Cylinder(new(x, 0.045f, -0.14f), new(x, 0.045f, 0.14f), 0.043f, 10, 0.006f);
        charge.Use(Palette.Iron).Box(new(0, 0.1f, 0), new(0.16f, 0.05f, 0.12f), 0.01f);
        charge.Use(Palette.Glow(Palette.AlarmRed, 5)).Sphere(new(0.04f, 0.128f, 0.02f), 0.012f, 8);
    }

    /// <summary>What stood in the hole lies on both sides of it, low enough to run over.</summary>
    private static void DrawRubble(LevelBuilder rubble, int seed)
    {
        var random = new SeededRandom(seed);
        foreach (var side in (int[])[0, 1])
            for (var i = 0; i < 26; i++)
            {
                var away = (side == 0 ? 0.35f : WallThickness + 0.35f) + 4.6f * MathF.Pow(random.Value(), 2.2f);
                var size = float.Lerp(0.42f, 0.1f, MathF.Min(1, away / 4)) * random.Range(0.6f, 1.2f);
                using var stone = rubble.At(
                    random.Range(-1.2f, 1.2f) * (1 + 0.35f * away),
                    size * 0.3f - FloorBelow,
                    side == 0 ? -away : away,
                    yaw: random.Range(0f, 180),
                    pitch: random.Range(-25f, 25f),
                    roll: random.Range(-20f, 20f)
                );
                rubble
                    .Use(Palette.Granite.Shaded(random.Range(0.8f, 1.2f)))
                    .Box(default, new(size * 1.5f, size * 0.8f, size), size * 0.1f);
            }
    }

    private static void DrawHoles(LevelBuilder holes)
    {
        foreach (var x in (float[])[-0.6f, 0, 0.6f])
        foreach (var y in (float[])[-0.5f, 0.1f, 0.7f])
            holes.Use(Palette.Rubber).Cylinder(new(x, y, -0.01f), new(x, y, 0.01f), 0.05f, 10);
        using var _ = holes.At(0, -0.2f, -0.012f);
        holes.Use(Palette.Paper).Text("X", 0.3f, typeface: Typeface.Sans);
    }
}

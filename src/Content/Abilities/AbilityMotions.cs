using Content.Baking;
using Content.Characters;
using Content.Firearms;
using Engine.Animation;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Presentation;
using static Content.Characters.Keys;

namespace Content.Abilities;

/// <summary>How the arms ready, hold and use a thing: thrown overhand, put down, or worked in the hand.</summary>
[Package("Animations")]
internal static class AbilityMotions
{
    private static readonly Pose Stowed = At(0.2f, -0.5f, 0.14f, 55, -30, 30);

    private static readonly Dictionary<Use, (Pose Held, Pose[] Used)> Own = new()
    {
        [Use.Throw] = (
            At(0.25f, -0.06f, 0.36f, -18, -14, -12),
            [
                At(0.27f, 0.02f, 0.24f, -45, -10, -14),
                At(0.08f, 0.02f, 0.62f, 40, -14, -4),
                At(0.02f, -0.4f, 0.5f, 75, -24),
            ]
        ),
        [Use.PutDown] = (
            At(0.16f, 0, 0.62f, 4, -12, -4),
            [At(0.15f, 0.02f, 0.6f, -4, -10), At(0.08f, -0.16f, 0.72f, 26, -8), At(0.12f, -0.55f, 0.5f, 50, -20)]
        ),
        [Use.Work] = (
            At(0.13f, -0.1f, 0.4f, 6, -24, 6),
            [At(0.12f, -0.09f, 0.39f, 2, -24, 8), At(0.12f, -0.12f, 0.42f, 14, -22, 2), At(0.2f, -0.5f, 0.25f, 50, -30)]
        ),
    };

    private enum Use
    {
        Throw,
        PutDown,
        Work,
    }

    public static IReadOnlyDictionary<string, Entry<AbilityAnimationAsset>> FirstPerson { get; } =
        Enum.GetValues<Use>()
            .ToDictionary(use => $"{use}", use => new Entry<AbilityAnimationAsset>(() => Arms(use), $"{use}1PV"));

    public static IReadOnlyDictionary<string, Entry<AbilityAnimationAsset>> ThirdPerson { get; } =
        Enum.GetValues<Use>()
            .ToDictionary(use => $"{use}", use => new Entry<AbilityAnimationAsset>(() => Body(use), $"{use}3PV"));

    public static ViewSelector<AbilityAnimationAsset> For(string ability)
    {
        var use = ability switch
        {
            "ShrapnelTin" or "FlashTin" or "CobbleKnife" => Use.Throw,
            "DeadAir" => Use.Work,
            _ => Use.PutDown,
        };
        var others = ThirdPerson[$"{use}"].Value;
        return new(FirstPerson[$"{use}"].Value, others, others);
    }

    private static Pose At(float x, float y, float z, float pitch = 0, float yaw = 0, float roll = 0) =>
        new(new(x, y, z), Quaternion.Euler(pitch, yaw, roll));

    private static AbilityAnimationAsset Arms(Use use)
    {
        var (held, used) = Own[use];
        return new()
        {
            ChargingAbility = Clip("ChargingAbility", 0.25f, Of(Pose.Lerp, (0, Stowed), (1, held))),
            ChargedAbility = Clip(
                "ChargedAbility",
                3,
                time => held * At(0, 0.002f * Wave(time), 0, 0.4f * Wave(time, 1, 0.2f)),
                loops: true
            ),
            CastingAbility = Clip(
                "CastingAbility",
                0.45f,
                Of(Pose.Lerp, (0, held), (0.18f, used[0]), (0.5f, used[1]), (1, used[2]))
            ),
        };
    }

    private static AnimationClip Clip(string name, float seconds, Func<float, Pose> course, bool loops = false) =>
        Clips.Bake(
            Skeletons.FirstPersonArms.Value,
            name,
            seconds,
            time => FirstPersonMotions.InRightHand(course(time)),
            loops
        );

    /// <summary>The clips move the arms alone; the rest of the body walks on.</summary>
    private static AbilityAnimationAsset Body(Use use)
    {
        var rest = Holding(At(0.22f, -0.2f, 0.2f, 20));
        var (held, back, forth, low) = use switch
        {
            Use.Throw => (
                Holding(At(0.3f, 0.2f, 0.05f, -20)),
                Holding(At(0.32f, 0.28f, -0.12f, -50)),
                Holding(At(0.12f, 0.25f, 0.5f, 40)),
                Holding(At(0, -0.1f, 0.42f, 70))
            ),
            Use.PutDown => (
                Holding(At(0.12f, -0.02f, 0.4f)),
                Holding(At(0.12f, 0, 0.38f)),
                Holding(At(0.08f, -0.15f, 0.52f, 20)),
                Holding(At(0.12f, -0.3f, 0.4f, 40))
            ),
            _ => (
                Holding(At(0.1f, 0.12f, 0.3f)),
                Holding(At(0.1f, 0.13f, 0.3f, -4)),
                Holding(At(0.1f, 0.1f, 0.32f, 8)),
                Holding(At(0.2f, -0.2f, 0.24f, 30))
            ),
        };
        return new()
        {
            ChargingAbility = Clips.Once("ChargingAbility", 0.25f, Of((0, rest), (1, held))),
            ChargedAbility = Clips.Loop("ChargedAbility", 3, time => held.Alive(time)),
            CastingAbility = Clips.Once("CastingAbility", 0.45f, Of((0, held), (0.18f, back), (0.5f, forth), (1, low))),
        };
    }

    /// <summary>As the chest sees it.</summary>
    private static Posture Holding(Pose thing) =>
        Postures.Braced with
        {
            RightArm = (thing * Grips.OnTrigger) with { Elbow = new Vector3(0.8f, -1, -0.3f) },
            LeftArm = Arm.Swung(26, 50, 12).On(Bone.Left),
        };
}

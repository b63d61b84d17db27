/*
 * Builds the visible figure of a player from boxes and animates it in code. AddFigure makes the
 * body, the two vests and the moving limbs, and AddBody adds the gun, the bag and the components
 * of a player to it. The order of Limbs is shared: the skeleton, the attached boxes and the poses
 * of the clips all go by the same index.
 */
using Engine.Animation;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Characters;

namespace Legacy.Arcade.Match;

/// <summary>What others see of a player: a visitor in the vest of a side, who swings the limbs with the gait.</summary>
internal static class ArcadeBody
{
    private const float SecondsPerStep = 0.62f;
    private const float Swing = 32;
    private const int Frames = 16;

    /// <summary>
    /// Has to stay above Joints and Gait: static fields are initialized in the order of the text,
    /// and both read it. The right arm isn't here because it holds the gun and doesn't swing.
    /// </summary>
    private static readonly (string Name, Vector3 Joint, Vector3 Size, uint Color)[] Limbs =
    [
        ("PlayerLeftLeg", new(-0.1f, 0.84f, 0), new(0.15f, 0.84f, 0.2f), 0x20242C),
        ("PlayerRightLeg", new(0.1f, 0.84f, 0), new(0.15f, 0.84f, 0.2f), 0x20242C),
        ("PlayerLeftArm", new(-0.32f, 1.38f, 0), new(0.12f, 0.56f, 0.14f), 0x30343C),
    ];

    private static readonly Skeleton Joints = new(
        nameof(ArcadeBody),
        [.. Limbs.Select(limb => (limb.Name, Skeleton.NoParent, new Pose(limb.Joint)))]
    );

    /// <summary>
    /// Blends from standing at speed 0 to the full swing at ArcadePlayer.Speed, by the parameter
    /// named like the state's Speed.
    /// </summary>
    private static readonly AnimatorController Gait = new(
        nameof(ArcadeBody),
        new AnimatorLayer
        {
            _entry = "Move",
            _states =
            {
                ["Move"] = new Blend(
                    BlendShape.Line("Gait", 0, ArcadePlayer.Speed),
                    [Clip("Stand", 0), Clip("Walk", Swing)],
                    nameof(Schema.IB_PlayerState.Speed)
                ),
            },
        }
    );

    /// <summary>Dresses the template of a player.</summary>
    public static void AddBody(SceneObject player)
    {
        var (red, blue) = AddFigure(player);
        var gun = player.AddChild("Gun");
        gun.Transform.LocalPosition = new(0.2f, 1.2f, 0.2f);
        gun.AddBox("PlayerGun", new(0, 0, 0.16f), new(0.06f, 0.1f, 0.52f), 0x16181C);
        player.Add<PlayerData>();
        player.Add<ObjectStatusBase>();
        // The gun's box ends at z = 0.16 + 0.26 = 0.42, so the muzzle at 0.44 is just in front of
        // it.
        player.Add(
            new ArcadePlayer
            {
                _bag = ArcadeLoot.AddBag(player, new(0, 1.15f, -0.28f)),
                _redVest = red,
                _blueVest = blue,
                _gun = gun.Transform,
                _flash = gun.AddMuzzle(new(0, 0.02f, 0.44f)),
            }
        );
    }

    /// <summary>Somebody who can walk, with a vest for each side.</summary>
    public static (MeshRenderer Red, MeshRenderer Blue) AddFigure(SceneObject figure)
    {
        // Both vests have the same place and size, so the caller gets both to choose between.
        MeshRenderer Vest(uint color) => figure.AddBox("PlayerVest", new(0, 1.12f, 0), new(0.5f, 0.6f, 0.3f), color);
        figure.AddBox("PlayerHead", new(0, 1.6f, 0), new(0.24f, 0.3f, 0.26f), 0xD8B090);
        figure.AddBox("PlayerVisor", new(0, 1.64f, 0.13f), new(0.22f, 0.07f, 0.04f), 0x40E0FF, glow: 6);
        figure.AddBox("PlayerRightArm", new(0.3f, 1.3f, 0.16f), new(0.12f, 0.14f, 0.46f), 0x30343C);
        var mixer = figure.Add(new AnimationMixer { _skeleton = Joints });
        foreach (var (bone, (name, _, size, color)) in Limbs.Index())
        {
            var limb = figure.AddBox(name, default, size, color).Transform;
            // The box hangs from its joint by half its height: a leg of 0.84 with its joint at
            // 0.84 has its centre at 0.42 and reaches the floor.
            mixer.Attach(limb, bone, new Pose(new Vector3(0, -size.Y / 2, 0)));
        }

        figure.Add(new Animator { _controller = Gait });
        return (Vest(0xD03040), Vest(0x2868D0));
    }

    /// <summary>
    /// One loop is two steps, 1.24 seconds. It has 17 poses, for the last repeats the first and the
    /// loop closes without a jump. With a swing of 32, frame 4 is at 32 degrees, frame 8 at 0 and
    /// frame 12 at -32.
    /// </summary>
    private static AnimationClip Clip(string name, float swing) =>
        new(
            name,
            2 * SecondsPerStep,
            [.. Enumerable.Range(0, Frames + 1).Select(frame => At(swing * MathF.Sin(frame * MathF.Tau / Frames)))]
        )
        {
            IsLooping = true,
        };

    /// <summary>The left leg and the right arm go forward together.</summary>
    private static Pose[] At(float degrees) =>
        [.. Limbs.Select((limb, i) => new Pose(limb.Joint, Quaternion.Euler(i == 0 ? degrees : -degrees, 0)))];
}

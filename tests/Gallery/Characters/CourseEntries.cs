/*
 * Runs a single-player session in the hall that CourseHall bakes, with a player to steer and four
 * walkers on its lanes. Open does the work for both entries: it adds hall and door, builds the
 * templates, starts the runner, and then spawns the match, the walkers and the player, in that
 * order. MovementCourse hangs a camera on the player it returns, while MovementCourseFromAbove
 * switches that player off and looks on from a fixed place. The walkers are steered by Pacer, the
 * player by PlayerCharacterInput.
 */
using Content.Characters;
using Content.Levels;
using Content.Looks;
using Engine.Net;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using Support;

namespace Gallery.Characters;

/// <summary>The game's own character, in a single-player session, on a course for its feet.</summary>
internal static class CourseEntries
{
    /// <summary>WASD, Shift, Space, C and the mouse, or a gamepad. Escape frees the cursor.</summary>
    [GalleryEntry(At = 1.6)]
    public static async Task MovementCourse(Stage stage)
    {
        var player = await Open(stage, new Vector3(0, 0, -2));
        // The eye has to be a child of the player, since CharacterEye looks for the
        // CharacterStance among its parents and takes a local pose from it.
        var eye = player.SceneObject.AddChild("Eye");
        eye.Add<CharacterEye>();
        eye.Add(new Camera { FieldOfView = 62, NearClip = 0.08f });
        eye.Add(PictureLooks.Night());
    }

    [GalleryEntry(At = 2.4)]
    public static async Task MovementCourseFromAbove(Stage stage)
    {
        (await Open(stage, default)).SceneObject.IsActive = false;
        stage.LookFrom(new(1.5f, 4.2f, -3.6f), new(0.4f, 0.2f, 11), 58).SceneObject.Add(PictureLooks.Night());
    }

    private static async Task<CharacterStateMachine> Open(Stage stage, Vector3 start)
    {
        stage.Add(CourseHall.Bake());
        AddDoor(stage);

        var match = CharacterTemplates.RunningMatch();
        var player = CharacterTemplates.Character("Player", new PlayerCharacterInput());
        var other = CharacterTemplates.Character("Other", new Puppet(), new Pacer());
        var runner = stage.Create("Session").Add<NetworkRunner>();
        var scope = CharacterScope.Build(runner);
        // Set before the session starts, so that whatever asks the locator for a HUD while it runs
        // finds one.
        scope.Resolve<Locator<IPlayerHud>>().SetInstance(new PauseOnly(scope.Resolve<FreezeInput>()));
        await runner.StartAloneAsync(scope, match, player, other);

        runner.Spawn(match);
        var walking = NetworkCharacterInputHelper.Default;
        // One climbs the stairs, one sprints along the track, one crouches through the passage and
        // one comes down the 35 degree ramp. Each "with" makes a changed copy, so the plain
        // walking gait stays as it is for the last.
        Pace(Crew.All[0].Value, CourseHall.StairsLane, 5, 16.5f, walking);
        Pace(Crew.All[1].Value, -0.6f, 19, 2, walking with { DesiredCharacterState = CharacterState.Sprinting });
        Pace(Crew.All[2].Value, CourseHall.PassageLane, 2.5f, 16, walking with { DesiresCrouching = true });
        Pace(Crew.All[3].Value, -4.9f, 16.5f, 5, walking);
        return runner.Spawn(player, start, inputAuthority: runner.LocalPlayer)!;

        // As police, since members of one crew walk through each other.
        void Pace(SceneObject figure, float lane, float from, float to, NetworkCharacterInput gait)
        {
            // Lifts a walker that starts on the deck: lane -4.9 from 16.5 gives 2.1, just above
            // the deck's 2.04. The sprinter starts at 19 but in lane -0.6, beside the deck, and so
            // stays at 0.
            var feet = new Vector3(lane, lane < -2 && from > 14 ? 2.1f : 0, from);
            var pacer = runner
                .Spawn(other, feet, Quaternion.CreateFromYawPitchRoll(to > from ? 0 : MathF.PI, 0, 0))!
                .SceneObject;
            pacer.Require<TeamOwner>().Team = NetworkTeamId.Cops;
            // The target keeps the height of the start, which may be wrong at the far end, but
            // Pacer measures its way flat.
            pacer.Require<Pacer>().Begin(figure, feet, feet with { Z = to }, gait);
        }
    }

    /// <summary>
    /// The leaf takes its measures and hinge from CourseHall, so that it fills the opening built
    /// there.
    /// </summary>
    private static void AddDoor(Stage stage)
    {
        var leaf = LevelBuilder.Movable("Door", door => door.PanelledLeaf(CourseHall.DoorWidth, CourseHall.DoorHeight));
        leaf.Transform.Position = CourseHall.Hinge;
        leaf.Add(new RigidBody { IsKinematic = true });
        leaf.Add<SwingingDoor>();
        stage.Add(leaf);
    }

    /// <summary>
    /// Stands in for a HUD without drawing anything: the settings key pauses and resumes, and the
    /// score key does nothing.
    /// </summary>
    private sealed class PauseOnly(FreezeInput freeze) : IPlayerHud
    {
        public bool AllowsSprinting => true;

        public void ToggleSettingsScreenActive() => freeze.FreezeAndPauseGame(!freeze.IsFrozen);

        public void ToggleScoreScreen() { }
    }
}

/*
 * Runs the test animation cycler in a network session of its own, with three characters that
 * differ in what they hold. The entry builds a character and a bench as templates, starts the
 * runner with both, and only then spawns the bench and has it spawn the characters. Each character
 * gets a mannequin as its child, and a Prompter that asks for its animation on each update.
 * DropBalls then keeps setting off the bench's trigger for as long as it runs.
 */
using Content.Ui;
using Engine.Async;
using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;
using Engine.Ui;
using Gallery.Ui;
using RadazUvodarIderezi.Scripts.App;
using Support;

namespace Gallery.Figures;

internal static class CyclerEntry
{
    private const float SecondsPerState = 2;

    /// <summary>A rifle, a pistol and empty hands go through every state; a ball that drops into a trigger moves them on.</summary>
    [GalleryEntry(At = 7)]
    public static async Task AnimationCycler(Stage stage)
    {
        Backdrop.Raise(stage);
        Blockout.Block(-20, -1, -20, 20, 0, 20);
        stage.LookFrom(new(0, 1.5f, -6), new(0, 0.95f, 0), 28);
        var character = CharacterTemplates.Character("Character", new Puppet()).SceneObject.Require<NetworkObject>();
        var template = Bench(character);
        var runner = stage.Create("Session").Add<NetworkRunner>();
        await runner.StartAloneAsync(CharacterScope.Build(runner), character, template);

        var bench = runner.Spawn(template, new Vector3(0, 10, 0))!.SceneObject;
        var cycler = bench.Require<TestAnimationCycler>();
        cycler._text = Caption(stage);
        foreach (var (i, firearm) in new[] { "Drover", "Porter", null }.Index())
        {
            var place = stage.Create("Place").Transform;
            place.Pose = new Pose(Backdrop.InRow(i, 3, 1.5f), Quaternion.Euler(0, 130));
            // SpawnedIds[i] below counts on each spawn adding one id, in order, so the mannequin
            // with firearm i lands on the character spawned for it.
            bench.Require<TestNPCSpawner>().SpawnNPC(place);
            var mannequin = Mannequin.Create(firearm, place: place.Pose);
            // Switched off so that the mannequin doesn't pose itself; the Prompter on its owner
            // drives the animation.
            mannequin.Enabled = false;
            var owner = runner.FindObject(cycler.SpawnedIds[i])!.SceneObject;
            mannequin.SceneObject.SetParent(owner);
            mannequin.Transform.LocalPose = Pose.Identity;
            owner.Add<Prompter>();
        }

        // Not awaited, because the loop never ends and the entry would never finish.
        DropBalls(stage, bench.Transform.Position).Forget();
    }

    /// <summary>
    /// The cycler is added while the switch is being set up, so the trigger and the spawner share
    /// one bench object with it.
    /// </summary>
    private static NetworkObject Bench(NetworkObject character)
    {
        var bench = new SceneObject("Bench");
        bench.Add<NetworkObject>();
        bench.Add(new TestNPCSpawner { _npcTemplates = [character] });
        bench.Add(new SwitchStateOnTrigger { _testAnimationCycler = bench.Add<TestAnimationCycler>() });
        bench.Add(new BoxCollider { IsTrigger = true });
        return bench.FinishEditing().Require<NetworkObject>();
    }

    private static Text Caption(Stage stage)
    {
        stage.Application.Ui.DefaultFont = Fonts.Regular.Value;
        var caption = stage.Add(Canvas.Create("Popups").SceneObject).Label("", 56, Color.White);
        caption.RectTransform.Pin(Anchor.TopLeft, new(900, 80), new(40, -30));
        return caption;
    }

    /// <summary>
    /// A ball is destroyed before the next is made, so there is one at a time and each enters the
    /// trigger afresh. Drops come at 0, 2, 4 and 6 seconds.
    /// </summary>
    private static async Task DropBalls(Stage stage, Vector3 into)
    {
        while (true)
        {
            var ball = stage.Create("Ball");
            ball.Transform.Position = into;
            ball.Add<SphereCollider>();
            ball.Add<RigidBody>();
            await Frame.Delay(TimeSpan.FromSeconds(SecondsPerState));
            ball.Destroy();
        }
    }

    /// <summary>
    /// Looks the renderer up anew on each update, and does nothing while there is none.
    /// </summary>
    private sealed class Prompter : Component
    {
        protected override void Update() => SceneObject.Get<IOverrideRenderAnimation>()?.RenderAnimation();
    }
}

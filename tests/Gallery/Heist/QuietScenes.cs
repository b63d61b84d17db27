using BackendData;
using Engine.Async;
using Engine.Content;
using Engine.Input;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Gallery.Heist;

/// <summary>The game itself, in the street before the tutorial's shop: what people there make of a masked player.</summary>
internal static class QuietScenes
{
    private static readonly Vector3 Post = new(4, 0.05f, -9);
    private static readonly Vector3 OutOfSight = new(-4.4f, 0.35f, 1.2f);

    /// <summary>He doubts after a second, and is sure after three.</summary>
    [GalleryEntry(At = 1.6)]
    public static Task GuardCorridor(Stage stage) => Meet(stage, "WakefulGuard", metres: 8);

    /// <summary>She calls the police, but for the gun.</summary>
    [GalleryEntry(At = 5)]
    public static Task TellerAndGun(Stage stage) => Meet(stage, "Teller", metres: 4);

    /// <summary>From behind, where one sees what holds her wrists.</summary>
    [GalleryEntry(At = 3)]
    public static async Task TiedTeller(Stage stage)
    {
        var (hero, teller) = await Meet(stage, "Teller", metres: 2);
        teller.Require<NPCTieDown>().OnInteractionFinish(hero.Get<Interactor>());
        hero.Put(Post - new Vector3(1, 0, 0.25f));
        hero.LookAt(Post + new Vector3(0, 0.55f, -0.25f));
    }

    /// <summary>On its way from the coat to the face.</summary>
    [GalleryEntry(At = 0.4)]
    public static Task MaskInHand(Stage stage) => Enter(stage);

    /// <summary>The auction house's doorman, who stays where he is.</summary>
    [GalleryEntry(At = 1)]
    public static async Task PostedGuard(Stage stage)
    {
        var hero = await LiveMatch.Enter(stage, "MarketrowHeist", playing: "GiltStreetHeistMatch");
        hero.Put(new(3.6f, 0.35f, 2.4f));
        hero.LookAt(new(7, 1.2f, 3.6f));
    }

    /// <summary>The manager's card on his desk, which has just been noticed.</summary>
    [GalleryEntry(At = 3.5)]
    public static async Task FoundCard(Stage stage)
    {
        var hero = await Enter(stage, "MarketrowHeist");
        hero.Put(new(13, 0.35f, 3.5f));
        hero.LookAt(new(13, 1.3f, 4.95f));
    }

    private static async Task<(SceneObject Hero, SceneObject Person)> Meet(Stage stage, string who, float metres)
    {
        var hero = await Enter(stage);
        await Frame.Until(() => hero.Require<CharacterStateMachine>().CurrentState == CharacterState.Ready);
        var runner = hero.Require<NetworkObject>().Runner;
        hero.Put(OutOfSight);
        runner.GetAllBehaviours(new List<HeistAlertnessIndicator>()).ForEach(one => runner.Despawn(one.Object));
        var template = stage.Application.Content.Load<NetworkObject>($"Characters/{who}").Value;
        var person = runner.Spawn(template, Post, beforeSpawned: SpawningUtils.Initialise)!;
        person.SceneObject.Turn(90);

        // Before he thinks of his round.
        await Frame.Delay(TimeSpan.FromSeconds(0.1));
        hero.Put(Post + new Vector3(metres, 0, 0));
        hero.LookAt(Post + new Vector3(0, 1, 0));
        return (hero, person.SceneObject);
    }

    /// <summary>Answers the player's hero as he begins to put on his mask.</summary>
    private static async Task<SceneObject> Enter(Stage stage, string queue = Queues.Tutorial)
    {
        var (hero, hands) = (await LiveMatch.Enter(stage, queue), stage.Application.Input.Feed);
        var casing = hero.Require<CasingMode>();
        await Frame.Until(() => casing.CasingModeActiveLocal);
        hands.Press(Key.T);
        await Frame.Until(() => !casing.CasingModeActiveLocal);
        hands.Release(Key.T);
        return hero;
    }
}

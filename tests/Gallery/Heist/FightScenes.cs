using BackendData;
using Engine.Async;
using Engine.Behaviours;
using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using static Engine.Behaviours.Trees;

namespace Gallery.Heist;

/// <summary>Officers and bots in the game itself, where they can be watched at their work.</summary>
internal static class FightScenes
{
    private static readonly Vector3 Floor = new(-5, 0.35f, -2.5f);
    private static readonly Vector3 Hall = new(0, 0.5f, 16);

    /// <summary>Three officers, ten metres away, and nothing in between.</summary>
    [GalleryEntry(At = 5)]
    public static async Task OpenFloor(Stage stage)
    {
        var hero = await Enter(stage, Queues.OrionDeathMatch, isAlone: true);
        Protect(hero);
        hero.Put(Floor);
        hero.Turn(90);
        for (var row = -1; row <= 1; row++)
        {
            Spawn(stage, hero, "Sergeant", Floor + new Vector3(10, 0, 2 * row));
        }
    }

    /// <summary>The first officer in the tutorial's yard, from behind: how he comes, fires, hides and reloads.</summary>
    [GalleryEntry(At = 6)]
    public static async Task OfficerAtWork(Stage stage)
    {
        var hero = await Enter(stage, Queues.Tutorial);
        Protect(hero);
        hero.Put(new(6.5f, 0.2f, 16.9f));
        hero.Turn(60);
        var officers = Enumerable
            .Range(0, 3)
            .Select(row => Spawn(stage, hero, "Sergeant", new(20.5f, 0.2f, 17 + 1.5f * row)))
            .ToList();
        Shadow.Follow(stage, officers[0]);
    }

    /// <summary>One of those who come for the crew in the bank.</summary>
    [GalleryEntry(At = 20)]
    public static async Task HunterAtWork(Stage stage)
    {
        var hero = await Enter(stage, "MarketrowHeist");
        Protect(hero);
        BotsOf(hero).ForEach(bot => Protect(bot.SceneObject));
        hero.Put(Hall);
        stage.Application.Scenes.FindFirst<GlobalHeistAlertness>()!.GoLoud();
        var squads = stage.Application.Scenes.FindFirst<SquadManager>()!;
        await Frame.Until(() => squads.CountSquads(SquadManager.SquadTask.HuntHeister) > 0);
        var hunter = hero.Require<NetworkObject>()
            .Runner.GetAllBehaviours(new List<AiAgent>())
            .First(agent => agent.TeamResources.Squad?.CurrentTask == SquadManager.SquadTask.HuntHeister);
        Shadow.Follow(stage, hunter.SceneObject);
    }

    /// <summary>One of the riot squad throws a tin at the player, while two others have looked into the player's own.</summary>
    [GalleryEntry(At = 3.7)]
    public static async Task FlashTins(Stage stage)
    {
        var hero = await Enter(stage, Queues.OrionDeathMatch, isAlone: true);
        Protect(hero);
        hero.Put(Floor);
        hero.Turn(90);
        var thrower = Spawn(stage, hero, "RiotOfficer", Floor + new Vector3(9, 0, -1.7f));
        thrower.Turn(-90);
        thrower
            .Require<BehaviourTreeOwner>()
            .Switch(
                BehaviourTree.Of(
                    "Throws",
                    Repeat(Selector(new ThrowGrenade { Target = hero.Require<AiAgent>() }, Wait(0.2f)))
                )
            );
        for (var aside = 1; aside <= 2; aside++)
        {
            Spawn(stage, hero, "Sergeant", Floor + new Vector3(5.5f + 1.6f * aside, 0, 0.4f * aside))
                .Require<AiAgent>()
                .Daze(60);
        }
    }

    /// <summary>The player falls, and one of his bots comes to help him up.</summary>
    [GalleryEntry(At = 5)]
    public static async Task ManDown(Stage stage)
    {
        var hero = await Enter(stage, "MarketrowHeist");
        stage.Application.Scenes.FindFirst<GlobalHeistAlertness>()!.GoLoud();
        hero.Put(Hall);
        hero.Turn(180);
        foreach (var (index, bot) in BotsOf(hero).Index())
        {
            bot.SceneObject.Put(Hall + new Vector3(2 * index - 2, 0, -8));
        }

        await Frame.Delay(TimeSpan.FromSeconds(3));
        Strike(hero);
    }

    /// <summary>A squad comes in round the corner, by the light of its car.</summary>
    [GalleryEntry(At = 3.4)]
    public static async Task SquadArrives(Stage stage)
    {
        var hero = await Enter(stage, "MarketrowHeist");
        Protect(hero);
        stage.Application.Scenes.FindFirst<GlobalHeistAlertness>()!.GoLoud();

        // Until he has his mask on.
        await Frame.Delay(TimeSpan.FromSeconds(9));
        stage.Application.Scenes.FindAll<Canvas>().ForEach(canvas => canvas.Enabled = false);
        hero.Put(new(25, 0.05f, -9));
        hero.LookAt(new(36, 1.9f, 2));
        for (var x = 32; x <= 38; x += 2)
            Spawn(stage, hero, "Sergeant", new(x, 0.1f, 7));
    }

    /// <summary>The police come into the bank's hall, where the player stands with his bots.</summary>
    [GalleryEntry(At = 50)]
    public static async Task SiegedDrill(Stage stage)
    {
        var hero = await Enter(stage, "MarketrowHeist");
        Protect(hero);
        BotsOf(hero).ForEach(bot => Protect(bot.SceneObject));
        hero.Put(Hall);
        hero.Turn(180);
        stage.Application.Scenes.FindFirst<GlobalHeistAlertness>()!.GoLoud();
    }

    /// <summary>Two crews of bots, and a safe for each.</summary>
    [GalleryEntry(At = 17)]
    public static async Task FullLock(Stage stage)
    {
        var hero = await Enter(stage, Queues.OrionCashGrab);
        Protect(hero);
        var safe = stage.Application.Scenes.FindFirst<CashGrabSafe>()!.Transform;
        hero.Put(safe.TransformPoint(new(0.9f, 0.1f, -2.4f)));
        hero.Turn(safe.Rotation.EulerAngles.Y - 20, pitch: 8);
    }

    private static async Task<SceneObject> Enter(Stage stage, string queue, bool isAlone = false)
    {
        var hero = await LiveMatch.Enter(stage, queue, isAlone: isAlone);
        await Frame.Until(() =>
            hero.Require<CharacterStateMachine>().CurrentState is CharacterState.Ready or CharacterState.Casing
        );
        return hero;
    }

    /// <summary>A blow that nobody stands.</summary>
    public static void Strike(SceneObject victim) =>
        victim.Require<DamageReceiver>().TakeFallDamage(100_000, victim.Transform.Position, victim.Transform.Position);

    private static void Protect(SceneObject hero) => hero.Require<HitPoints>().AddInvulnerability(1e5f);

    private static List<AiAgent> BotsOf(SceneObject hero)
    {
        var own = hero.Require<AiAgent>();
        return own
            .Runner.GetAllBehaviours(new List<AiAgent>())
            .FindAll(agent => agent != own && agent.TeamId == own.TeamId);
    }

    public static SceneObject Spawn(Stage stage, SceneObject hero, string who, Vector3 place)
    {
        var template = stage.Application.Content.Load<NetworkObject>($"Characters/{who}").Value;
        return hero.Require<NetworkObject>()
            .Runner.Spawn(template, place, beforeSpawned: SpawningUtils.Initialise)!
            .SceneObject;
    }
}

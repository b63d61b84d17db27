/*
 * Shows the prompt at each thing of the tutorial by standing the hero before it, in a match of its
 * own for each entry. All lists the things, and Before makes the scene: it masks the hero, puts
 * him in place, finds the nearest thing of type T and looks at it. The optional steps run at fixed
 * points on that path, "before" ahead of the search and "then" after the look.
 */
using BackendData;
using Engine.Async;
using Engine.Input;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Gallery.Heist;

/// <summary>What a player is offered before each thing of the tutorial's heist.</summary>
internal static class PromptEntries
{
    private static readonly Vector3 AtTheVault = new(14.6f, 0.3f, 6.7f);

    /// <summary>
    /// The seconds run from the end of "then", and the picture follows 0.8 later: "ComputerDone"
    /// shows the computer 19.8 seconds after its use.
    /// </summary>
    [GalleryEntry]
    public static IEnumerable<Entry> All() =>
        [
            Before<NPCTieDown>("Tie", new(7, 0.3f, 6.05f), 1.2f),
            Before<ObjectiveItem>("Card", new(4.4f, 0.3f, 6.6f)),
            Before<DrillPlacer>("Drill", AtTheVault),
            Before<DrillPlacer>("DrillJams", AtTheVault, then: SetTheDrill, seconds: 27),
            Before<HackableComputer>("Computer", new(13.95f, 0.3f, 5)),
            Before<HackableComputer>("ComputerHacked", new(13.95f, 0.3f, 5), then: Use<HackableComputer>, seconds: 4),
            Before<HackableComputer>("ComputerDone", new(13.95f, 0.3f, 5), then: Use<HackableComputer>, seconds: 19),
            Before<LootItem>("Cash", new(14.7f, 0.3f, 11)),
            Before<LootItem>("BagFull", new(14.7f, 0.3f, 11), then: FillTheBag),
            Before<BonusLootItem>("Jewels", new(5.7f, 0.3f, 10.8f)),
            Before<LootBag>("LootBag", new(6, 0.3f, 3.6f), before: LoseALoad),
        ];

    /// <summary>
    /// The height is added to the thing's own position to get the point looked at, 0.1 for most and
    /// 1.2 for whoever is to be tied.
    /// </summary>
    private static Entry Before<T>(
        string name,
        Vector3 place,
        float height = 0.1f,
        Action<SceneObject>? before = null,
        Action<SceneObject>? then = null,
        float seconds = 0
    )
        where T : SimulationBehaviour =>
        new(
            $"Prompt{name}",
            async stage =>
            {
                var (hero, hands) = (await LiveMatch.Enter(stage, Queues.Tutorial), stage.Application.Input.Feed);
                // Held and not tapped: the key is released only once the state is Ready.
                hands.Press(Key.T);
                await Frame.Until(() => hero.Require<CharacterStateMachine>().CurrentState == CharacterState.Ready);
                hands.Release(Key.T);
                hero.Put(place);
                // Runs after the hero is in place, since LoseALoad moves him from there.
                before?.Invoke(hero);
                // Gives whatever "before" has dropped time to appear before it is searched for.
                await Frame.Delay(TimeSpan.FromSeconds(0.5));
                var thing = Find<T>(hero);
                hero.LookAt(thing.Transform.Position + new Vector3(0, height, 0));
                then?.Invoke(hero);
                await Frame.Delay(TimeSpan.FromSeconds(seconds));
            }
        )
        {
            At = 0.8,
        };

    /// <summary>
    /// Nearest to where the hero stands now, so his place decides which of several is meant. With
    /// none in the match the result is null, and the caller fails on it.
    /// </summary>
    private static T Find<T>(SceneObject hero)
        where T : SimulationBehaviour =>
        hero.Require<NetworkObject>()
            .Runner.GetAllBehaviours(new List<T>())
            .MinBy(each => Vector3.Distance(each.Transform.Position, hero.Transform.Position))!;

    /// <summary>
    /// Calls the end of the interaction directly, with no key held, on the Interactable that shares
    /// the thing's object.
    /// </summary>
    private static void Use<T>(SceneObject hero)
        where T : SimulationBehaviour =>
        Find<T>(hero).SceneObject.Require<Interactable>().OnInteractionFinish(hero.Require<Interactor>(), 0);

    private static void SetTheDrill(SceneObject hero) => Use<DrillPlacer>(hero);

    private static void FillTheBag(SceneObject hero) => hero.Require<LootInventory>().AddLootItem(LootItemType.Gold, 4);

    /// <summary>
    /// Drops two loads of gold where he stands and steps back 1.5, from z 3.6 to 2.1, so that the
    /// bag lies before him and not under him.
    /// </summary>
    private static void LoseALoad(SceneObject hero)
    {
        var load = hero.Require<LootInventory>();
        load.AddLootItem(LootItemType.Gold, 2);
        load.DropInventory();
        hero.Put(hero.Transform.Position + new Vector3(0, 0, -1.5f));
    }
}

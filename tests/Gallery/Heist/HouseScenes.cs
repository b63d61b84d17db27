using Engine.Async;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Gallery.Heist;

/// <summary>What a crew comes for, in the running match: no picture of an empty level has it.</summary>
internal static class HouseScenes
{
    private static readonly (string Name, string[] Open, Vector3 Feet, Vector3 Target)[] Places =
    [
        ("TrustGold", ["vault door", "cage door"], new(0, 0.5f, 32.6f), new(0, 1.5f, 35.6f)),
        ("TrustVaultOpen", ["vault door"], new(0, 0.5f, 14), new(0, 1.8f, 27)),
        ("TrustCounting", [], new(-11, 0.5f, 24), new(-13.6f, 1.3f, 22.6f)),
        ("TrustCard", [], new(13, 0.5f, 3.6f), new(13.1f, 1.2f, 5)),
    ];

    [GalleryEntry]
    public static IEnumerable<Entry> Loot() =>
        Places.Select(place => new Entry(
            place.Name,
            async stage =>
            {
                var hero = await LiveMatch.Enter(stage, "MarketrowHeist");
                await Frame.Until(() =>
                    hero.Require<CharacterStateMachine>().CurrentState is CharacterState.Ready or CharacterState.Casing
                );
                foreach (
                    var door in stage.Application.Scenes.FindAll<Door>().Where(door => place.Open.Contains(door.Name))
                )
                    door.SceneObject.Require<TriggerBehaviour>().Trigger();
                hero.Put(place.Feet);
                hero.LookAt(place.Target);
            }
        )
        {
            At = 9,
        });
}

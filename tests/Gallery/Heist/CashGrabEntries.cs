using BackendData;
using Engine.Async;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Gallery.Heist;

/// <summary>A player before one of the two safes, in a running match.</summary>
internal static class CashGrabEntries
{
    [GalleryEntry]
    public static IEnumerable<Entry> All() =>
        [
            new("CashGrabTheirSafe", stage => Show(stage, isOwn: false, carried: 2)) { At = 1.5 },
            new("CashGrabOwnSafe", stage => Show(stage, isOwn: true, carried: 5)) { At = 1.5 },
        ];

    private static async Task Show(Stage stage, bool isOwn, int carried)
    {
        var hero = await LiveMatch.Enter(stage, Queues.OrionCashGrab);
        await Frame.Until(() => hero.Require<CharacterStateMachine>().CurrentState == CharacterState.Ready);
        var own = hero.Require<TeamOwner>().Team;
        var safe = hero.Require<NetworkObject>()
            .Runner.GetAllBehaviours(new List<CashGrabSafe>())
            .Find(each => each.Team == own == isOwn)!;
        hero.Require<LootInventory>().AddLootItem(LootItemType.CashGrabPayload, carried);
        hero.Put(safe.Transform.TransformPoint(new(0.25f, 0.1f, isOwn ? -2 : -1.5f)));
        var forward = safe.Transform.Forward;
        hero.Turn(float.RadiansToDegrees(MathF.Atan2(forward.X, forward.Z)), pitch: isOwn ? 14 : 28);
    }
}

/*
 * Looks for what is wrong in the storm's match and hands it to Report, which puts it into the
 * diary and the list of faults. CheckLogs runs after every step of the raging and during the calm.
 * The others run only at the end of Calm, when all should be back and still, since in the midst of
 * play guests may lag behind the host. The host's state is taken as the truth throughout.
 */
using RadazUvodarIderezi.Scripts.Heist;

namespace Support;

// What must hold, whatever has happened.
public sealed partial class Storm
{
    /// <summary>
    /// Worth of all loot in thousands, as last counted. The constructor counts it first, before
    /// anybody plays.
    /// </summary>
    private int _wealth;

    private void CheckLogs()
    {
        foreach (var player in _match.Players)
        {
            // Whoever lost his line is told so in his log.
            foreach (var line in player.Game.Frames.TakeFailures())
            {
                // Both must be true for a line to pass: it speaks of the disconnection, and the
                // host is gone or this player is listed as away. Any other failure of somebody who
                // is away is still reported.
                if (
                    !line.Message.Contains("Disconnected from match")
                    || !(_isHostGone || _away.Keys.Any(one => one.Player == player))
                )
                {
                    Report($"{NameOf(player)} logs {line}");
                }
            }
        }
    }

    /// <summary>Whoever reads the diary wants to know what the storm has reached.</summary>
    private void NoteDeeds() =>
        Note(
            $"so far {Host.All<Door>().Count(static each => each.DoorOpenTime > 0)} doors are open, "
                + $"{Host.All<DrillPlacer>().Count(static each => each.DrillPlaced)} drills set, "
                + $"{Host.All<HackableComputer>().Count(static each => each.TotalHackTimeAfterModifiers > 0)} hacks begun, "
                + $"{Host.All<NPCTieDown>().Count(static each => each.Tied)} tied, "
                + $"{Host.All<LootInventory>().Count(static each => !each.IsEmpty)} carry loot, "
                + $"{Host.All<LootBag>().Count} bags lie about, "
                + $"{Host.All<PlayerBleedOut>().Count(static each => each.BleedOutCount > 0)} have been down"
        );

    /// <summary>None is lost, none is there twice, and somebody can get at every bag, and at whoever has fallen.</summary>
    private void CheckLoot()
    {
        var wealth = CountWealth();
        if (wealth != _wealth)
        {
            Report($"there was loot for {_wealth},000, and now it is {wealth},000");
            // The new sum becomes the measure, so one loss is reported once. If 120 falls to 100,
            // the next calm compares with 100.
            _wealth = wealth;
        }

        var fallen = Host.All<PlayerBleedOut>()
            .Where(static each => each.BleedingOut)
            .Select(static each => each._interactable);
        foreach (var thing in Host.All<LootBag>().Select(static each => each.Interactable).Concat(fallen))
        {
            if (!Host.FindGroundBefore(thing.LookSpotForAI).Any())
            {
                Report($"nobody gets at {thing.Name} at {thing.Transform.Position}");
            }
        }
    }

    /// <summary>
    /// Loot that moves from one of these places to another must leave the sum as it was, so a new
    /// place for loot has to be added here, or CheckLoot reports a loss. A bag counts pieces times
    /// worth, so two pieces of 5 make 10. Each safe is rounded by itself, with halves going to the
    /// even number: 2.5 gives 2.
    /// </summary>
    private int CountWealth() =>
        Host.All<LootItem>()
            .Where(static each => each._despawnOnInteractionFinish)
            .Sum(each => each.CashValueInThousands)
        + Host.All<LootInventory>().Sum(static each => each.CurrentCashValueInThousands)
        + Host.All<LootBag>()
            .Sum(static bag =>
                bag.LootItemLookup.Sum(each =>
                    each.Value * bag._lootItemAsset.GetLootItemInfo(each.Key).CashValueInThousands
                )
            )
        + Host.All<LootStash>().Sum(static each => each.LootSecuredInThousands)
        + Host.All<CashGrabSafe>().Sum(static each => (int)MathF.Round(each.TotalCashValueInThousands));

    /// <summary>Who has the same wrong value for a second and a half does not only lag.</summary>
    private void CheckAgreement()
    {
        Dictionary<MatchPlayer, Dictionary<string, (string Truth, string Seen)>> lasting = [];
        for (var look = 0; look < 5; look++)
        {
            foreach (var guest in Players.Where(each => each != Host && each.IsAtPlay))
            {
                var found = Facts.Differences(Host, guest);
                // Each look keeps only those facts that were wrong at all earlier looks too, with
                // the same value seen by the guest. One who sees 3 and then 4 is catching up, and
                // the fact drops out. Five looks, 0.37 seconds apart, span 1.48 seconds from first
                // to last.
                lasting[guest] = lasting.TryGetValue(guest, out var before)
                    ? found
                        .Where(each => before.TryGetValue(each.Key, out var then) && then.Seen == each.Value.Seen)
                        .ToDictionary()
                    : found;
            }

            _match.Pass(0.37f);
        }

        foreach (var (guest, differences) in lasting)
        {
            // With 40 lasting differences there are ten reports, each of which tells the 40.
            foreach (var (fact, (truth, seen)) in differences.Take(10))
            {
                Report(
                    $"{NameOf(guest)} differs in {fact}: {truth}, and he has {seen}, and so for {differences.Count} facts"
                );
            }
        }
    }

    private void CheckReflexes()
    {
        foreach (var player in Players)
        {
            // Whether the match is over is asked anew for each player, so the rest are left alone
            // if it ends meanwhile.
            if (!IsOver && player.IsAtPlay && Reflexes.FindNumbness(player) is { } numbness)
            {
                Report($"{NameOf(player)} is stuck: {numbness}");
            }
        }
    }
}

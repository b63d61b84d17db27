/*
 * Tells a return by a change from down to up between two looks, so Look has to be called again and
 * again, and takes the spawn point nearest to the fighter at that moment as his place. ToString
 * then sums up the counts that these calls have gathered.
 */
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Crews;

/// <summary>Whoever was killed comes back: whether to another place than the last time.</summary>
internal sealed class Returns
{
    private readonly Dictionary<HitPoints, (bool IsUp, SpawnPoint? Place)> _fighters = [];
    private readonly Dictionary<string, int> _places = [];
    private int _count;
    private int _sameAgain;

    public void Look(IEnumerable<HitPoints> fighters, IReadOnlyList<SpawnPoint> points)
    {
        foreach (var fighter in fighters)
        {
            // Somebody not met before reads as down and without a place, so his first appearance
            // counts too, though never as the same place again.
            var (wasUp, last) = _fighters.GetValueOrDefault(fighter);
            if (!fighter.IsAliveAndNotDowned || wasUp)
            {
                // The last place is kept while he is down, for his next return is compared with
                // it.
                _fighters[fighter] = (fighter.IsAliveAndNotDowned, last);
                continue;
            }

            var place = points.MinBy(point =>
                Vector3.DistanceSquared(point.Transform.Position, fighter.Transform.Position)
            )!;
            _count++;
            _sameAgain += place == last ? 1 : 0;
            var name = $"{Vector3.Round(place.Transform.Position)}";
            _places[name] = _places.GetValueOrDefault(name) + 1;
            _fighters[fighter] = (true, place);
        }
    }

    public override string ToString() =>
        $"{_count} times, {_sameAgain} where they had last; "
        + string.Join(
            ", ",
            _places.OrderByDescending(static place => place.Value).Select(static place => $"{place.Key} {place.Value}")
        );
}

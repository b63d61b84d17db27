using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Crews;

/// <summary>Whoever was killed comes back: whether to another place than the last time, and for how long.</summary>
internal sealed class Returns
{
    /// <summary>Ticks between two looks.</summary>
    public const int Period = 6;

    private const float Soon = 5;

    private readonly Dictionary<HitPoints, (bool IsAlive, float Since, SpawnPoint? Place)> _fighters = [];
    private readonly Dictionary<string, int> _places = [];
    private int _count;
    private int _killedSoon;
    private int _sameAgain;

    public void Look(IEnumerable<HitPoints> fighters, IReadOnlyList<SpawnPoint> points, float time)
    {
        foreach (var fighter in fighters)
        {
            var isAlive = fighter.IsAliveAndNotDowned;
            if (!_fighters.TryGetValue(fighter, out var last))
            {
                last = (false, time, null);
            }

            if (isAlive == last.IsAlive)
            {
                _fighters[fighter] = last;
                continue;
            }

            if (!isAlive)
            {
                _killedSoon += time - last.Since < Soon ? 1 : 0;
                _fighters[fighter] = (false, time, last.Place);
                continue;
            }

            var place = points.MinBy(point =>
                Vector3.DistanceSquared(point.Transform.Position, fighter.Transform.Position)
            )!;
            _count++;
            _sameAgain += place == last.Place ? 1 : 0;
            var name = $"{Vector3.Round(place.Transform.Position)}";
            _places[name] = _places.GetValueOrDefault(name) + 1;
            _fighters[fighter] = (true, time, place);
        }
    }

    public override string ToString() =>
        $"{_count} times, {_killedSoon} killed within {Soon} s, {_sameAgain} where they had last; "
        + string.Join(
            ", ",
            _places.OrderByDescending(static place => place.Value).Select(static place => $"{place.Key} {place.Value}")
        );
}

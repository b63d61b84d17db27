using Engine.Time;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using Support;

namespace Crews;

/// <summary>
/// How a heist feels over time: what the police are at, what the player loses, who is down and how many officers are close,
/// one letter for each ten seconds.
/// </summary>
internal sealed class Pulse(TestMatch match)
{
    private const int TicksOfALetter = 10 * TickLoop.Rate;

    /// <summary>Points of health and armour that one digit stands for.</summary>
    private const int PointsOfADigit = 25;
    private const float Close = 20;

    private readonly PhaseManager _assault = match.Mode.SceneObject.Require<PhaseManager>();
    private readonly List<(PhaseManager.Phase Phase, int Wounds, int Down, int Near, int Standing)> _letters = [];
    private int _ticks;
    private int _wounds;
    private int _points;
    private int _down;
    private int _fallsOfFriends;
    private int _leastHealth = int.MaxValue;
    private string _shares = "";

    /// <summary>How often the player lay on the floor.</summary>
    public int Falls { get; private set; }

    private HitPoints Hero => match.Host.Hero.Require<HitPoints>();

    private IEnumerable<HitPoints> Crew =>
        match.Host.All<HitPoints>().Where(static each => each.SceneObject.Get<PlayFabDataBehaviour>() is not null);

    /// <summary>To be called in every tick.</summary>
    public void Feel()
    {
        var vitals = Hero.GetModel();
        var points = vitals.CurrentHealth.Value + vitals.CurrentArmour.Value;
        _wounds += Math.Max(0, _points - points);
        _points = points;
        _leastHealth = Math.Min(_leastHealth, vitals.CurrentHealth.Value);
        Falls = vitals.NumDowns.Value;
        if (++_ticks % TickLoop.Rate == 0)
        {
            var crew = Crew.ToList();
            _down = Math.Max(_down, crew.Count(static each => !each.IsAliveAndNotDowned));
            _fallsOfFriends = crew.Sum(static each => each.GetModel().NumDowns.Value) - Falls;
            _shares =
                $"{Meter.KillsOf(Hero)} of {crew.Sum(Meter.KillsOf)} kills, {Thousands(Hero)} of {crew.Sum(Thousands)} thousand";
        }

        if (_ticks % TicksOfALetter != 0)
        {
            return;
        }

        var officers = match.Host.Officers.FindAll(static each => each.TimeOfDeath < 0);
        var near = officers.Count(each => Vector3.Distance(each.Transform.Position, match.Host.Position) < Close);
        _letters.Add((_assault.CurrentPhase, _wounds, _down, near, officers.Count));
        (_wounds, _down) = (0, 0);
    }

    /// <summary>It begins with what he has done himself of all that his crew has.</summary>
    public string Sum =>
        $"{_shares}, {Falls} falls and {_fallsOfFriends} of friends, least health {_leastHealth}, {_letters.Sum(static each => each.Wounds) + _wounds} points lost";

    public override string ToString() =>
        $"""
            assault  {Line(static each => " gA-"[(int)each.Phase])}
            pain     {Line(static each => Digit((each.Wounds + PointsOfADigit - 1) / PointsOfADigit))}
            down     {Line(static each => Digit(each.Down))}
            near     {Line(static each => Digit(each.Near))}
            standing {Line(static each => Digit(each.Standing))}
            """;

    private static int Thousands(HitPoints one) => one.SceneObject.Require<LootInventory>().LootSecuredInThousands;

    private static char Digit(int count) => " 123456789abcdef"[Math.Min(count, 15)];

    private string Line(Func<(PhaseManager.Phase Phase, int Wounds, int Down, int Near, int Standing), char> letter) =>
        string.Concat(_letters.Select(letter));
}

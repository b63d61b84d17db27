using Engine.Net;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Totals the kills of a team, once a second.</summary>
public sealed class TeamStats : SimulationBehaviour, IProvideModelOutput<TeamStats.Model>
{
    private readonly Model _model = new();
    private Throttler _throttler = new(period: 1);

    public Model GetModel() => _model;

    public void AddTeamMemberStats(TeamMember member)
    {
        if (DealerOf(member) is { } dealer)
        {
            _model.DamageDealers.Add(dealer);
        }
    }

    public void RemoveTeamMemberStats(TeamMember member)
    {
        if (DealerOf(member) is { } dealer)
        {
            _model.DamageDealers.Remove(dealer);
        }
    }

    protected override void Tick()
    {
        if (!_throttler.TryTick(Runner.DeltaTime))
        {
            return;
        }

        var (dealers, kills) = (_model.DamageDealers, 0);
        for (var index = 0; index < dealers.Count; index++)
        {
            // A deployable shares the dealer of its owner, whose kills count once.
            kills += dealers.IndexOf(dealers[index]) == index ? dealers[index].NumKills.Value : 0;
        }

        _model.Kills.Value = kills;
    }

    private static DamageDealer.Model? DealerOf(TeamMember member) =>
        member.GetModel().CharacterModel?.DamageDealerModel;

    public sealed class Model
    {
        public ReactiveCollection<DamageDealer.Model> DamageDealers { get; } = [];
        public ReactiveProperty<int> Kills { get; } = new();
    }
}

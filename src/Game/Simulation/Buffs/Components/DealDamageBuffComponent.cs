using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Hurts its bearer in the name of the one whom the buff tracks.</summary>
public sealed class DealDamageBuffComponent : ActingBuffComponent
{
    /// <summary>Levels beyond the table have its last amount.</summary>
    [Serialized]
    internal float[] _perLevelDamageAmounts = [];

    private DamageDealer? _dealer;
    private DamageReceiver? _receiver;

    protected override void Prepare() =>
        (_dealer, _receiver) = (
            _buff.GetTrackedBuffReceiver()?.SceneObject.Get<DamageDealer>(),
            _buff.BuffReceiver?.SceneObject.Get<DamageReceiver>()
        );

    protected override void Act(int eventValue)
    {
        var amount = BuffUtils.DetermineBuffIntValue(
            BuffUtils.AtLevel(_perLevelDamageAmounts, _buff.Level),
            _valueScalingType,
            _buff,
            eventValue
        );
        if (amount < 1 || _dealer is null || _receiver?.HasValidObject() != true)
        {
            return;
        }

        var place = _receiver.Transform.Position;
        var request = new DealDamageRequest(
            _receiver,
            place,
            place,
            Runner.SimulationTime,
            amount,
            IsCriticalHit: false,
            _buff.ShortId,
            ShowDamageNumbers: true,
            IsBlockable: false,
            BulletDamageEffects.None
        );
        if (_dealer.HasValidObject())
        {
            _dealer.DealToldDamage(request, _buff.Object.Id);
        }
        else
        {
            // It still burns when the one who set fire to him has left.
            _receiver.TakeDamage(null, request, NetworkTeamId.Invalid);
        }
    }
}

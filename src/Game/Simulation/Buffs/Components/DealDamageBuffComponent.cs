/*
 * Turns an activation of the buff into a damage request against its bearer. Prepare looks up the
 * tracked receiver's DamageDealer and the bearer's DamageReceiver once; Act scales the level's
 * amount and sends the request through the dealer, or straight to the receiver if the dealer has
 * gone.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Hurts its bearer in the name of the one whom the buff tracks.</summary>
public sealed class DealDamageBuffComponent : ActingBuffComponent
{
    /// <summary>Levels beyond the table have its last amount.</summary>
    [Serialized]
    internal float[] _perLevelDamageAmounts = [];

    private Spawned<DamageDealer> _dealer;
    /// <summary>
    /// Tells a dealer that has since gone, whose damage goes on, from one that was never there,
    /// when no damage is dealt.
    /// </summary>
    private bool _isDealt;
    private DamageReceiver? _receiver;

    protected override void Prepare()
    {
        var dealer = _buff.GetTrackedBuffReceiver()?.SceneObject.Get<DamageDealer>();
        (_dealer, _isDealt) = (new(dealer), dealer is not null);
        _receiver = _buff.BuffReceiver?.SceneObject.Get<DamageReceiver>();
    }

    protected override void Act(int eventValue)
    {
        var amount = BuffUtils.DetermineBuffIntValue(
            BuffUtils.AtLevel(_perLevelDamageAmounts, _buff.Level),
            _valueScalingType,
            _buff,
            eventValue
        );
        // The amount is already cut to a whole number, so 0.9 has become 0 and deals nothing.
        if (amount < 1 || !_isDealt || _receiver?.HasValidObject() != true)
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
        if (_dealer.Value is { } dealer)
        {
            dealer.DealToldDamage(request, _buff.Object.Id);
        }
        else
        {
            // It still burns when the one who set fire to him has left.
            _receiver.TakeToldDamage(request, _buff.Object.Id);
        }
    }
}

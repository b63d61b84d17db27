using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed partial class CharacterModel
{
    public HitPoints.Model? HitPointsModel { get; } = ModelOf<HitPoints.Model>(character);
    public DamageDealer? DamageDealer { get; } = character.Get<DamageDealer>();
    public DamageDealer.Model? DamageDealerModel { get; } = character.Get<DamageDealer>()?.GetModel();
    public DamageReceiver? DamageReceiver { get; } = character.Get<DamageReceiver>();
    public DamageReceiver.Model? DamageReceiverModel { get; } = character.Get<DamageReceiver>()?.GetModel();
}

using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Lets its owner's side see opponents around it through walls, as long as it stands.</summary>
internal sealed class Sensor : Device
{
    private IB_SensorState State => (IB_SensorState)Entity.State;

    protected override void Prepare()
    {
        State.MaxHP = Health;
        ShowHealth();
        foreach (var mate in Roster.MatesOf(Owner))
        {
            Abilities.TellOfEnemies(mate, Owner.Player, Entity, Ability);
        }
    }

    protected override void ShowHealth() => State.ActualHP = Math.Max(0, HealthLeft);

    protected override void Break()
    {
        State.IsDeath = true;
        base.Break();
    }

    protected override void Work() { }
}

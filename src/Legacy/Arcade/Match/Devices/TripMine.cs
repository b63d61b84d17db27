using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Bursts beside the first opponent who comes near, or when it is shot.</summary>
internal sealed class TripMine : Device
{
    private const float Reach = 1.5f;

    protected override float Health => 1;

    private IB_TripMineState State => (IB_TripMineState)Entity.State;

    protected override void Work()
    {
        if (Nearest(isEnemy: true, Reach) is not null)
        {
            Break();
        }
    }

    protected override void Break()
    {
        (State.IsDeath, State.Hit) = (true, true);
        Expire();
        Combat.Explode(Owner, Place, Ability.Damage, Ability.Range);
    }
}

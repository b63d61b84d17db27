/*
 * Keeps the times of one ability and mirrors them into the state of its entity. Begin starts a
 * use, and Recover has to be called again and again afterwards to move the progress on and return
 * to Ready.
 */
using Legacy.Characters;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>An ability at somebody's hand. Its entity tells them, and nobody else, when it works again.</summary>
internal sealed class Skill(Ability ability, Entity shown)
{
    private float _usedAt;
    private float _readyAt;

    private enum Phase
    {
        Ready,
        InUse,
        Recovering,
    }

    public AbilityType Type => ability.AbilityType;
    public Ability Ability => ability;
    public Entity Shown => shown;

    private IB_AbilityState State => (IB_AbilityState)shown.State;

    public bool IsReady(float time) => time >= _readyAt;

    /// <summary>
    /// Used at 10 for 5 seconds with a cooldown of 20, it is ready at 35.
    /// </summary>
    public void Begin(float time, float seconds)
    {
        (_usedAt, _readyAt) = (time, time + seconds + ability.Cooldown);
        (State.State, State.Progress) = ((int)Phase.InUse, 0);
    }

    public void Recover(float time)
    {
        if (State.State == (int)Phase.Ready)
        {
            return;
        }

        var isReady = IsReady(time);
        // The first call after Begin ends InUse whatever its seconds were, so the caller decides
        // when to start calling. In the example of Begin, progress at 15 is 5 / 25 = 0.2.
        State.State = (int)(isReady ? Phase.Ready : Phase.Recovering);
        State.Progress = isReady ? 1 : (time - _usedAt) / (_readyAt - _usedAt);
    }
}

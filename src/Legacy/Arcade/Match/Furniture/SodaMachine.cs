using Engine.Content;
using Engine.Rendering;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Refreshes one player after the other, with a while between them.</summary>
internal sealed class SodaMachine : EntityListener<IB_SceneObject>
{
    private const float Refreshment = 80;
    private const float SecondsToRefill = 30;
    private const float Reach = 1.8f;

    [Serialized]
    internal MeshRenderer _light = null!;

    private Roster? _roster;
    private float _secondsLeft;

    private enum Phase
    {
        Ready,
        Refilling,
    }

    protected override void Start() => _roster = Application.Scenes.FindFirst<Roster>();

    protected override void Update()
    {
        if (_roster is null)
        {
            return;
        }

        if (State.State == (int)Phase.Refilling)
        {
            _secondsLeft -= Clock.DeltaTime;
            State.Timer = Math.Max(0, MathF.Ceiling(_secondsLeft));
            State.State = (int)(_secondsLeft > 0 ? Phase.Refilling : Phase.Ready);
            return;
        }

        foreach (var one in _roster.All)
        {
            if (
                one.Standing is { IsUsing: true, State.HPNormalized: < 1 } avatar
                && Vector3.Distance(avatar.Feet, Transform.Position) < Reach
            )
            {
                one.Heal(Refreshment);
                one.Deeds.m_Other.HealChamberUsed++;
                (State.State, _secondsLeft) = ((int)Phase.Refilling, SecondsToRefill);
                return;
            }
        }
    }

    protected override void LateUpdate() => _light.Enabled = State.State == (int)Phase.Ready;
}

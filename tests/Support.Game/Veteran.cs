using Engine.Input;
using Engine.Mathematics;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Support;

/// <summary>
/// A practised player at a cover, with mouse and keys: he needs a moment to see somebody, fires short bursts while he steps
/// to and fro, and ducks to reload and until his armour has recovered.
/// </summary>
public sealed class Veteran(MatchPlayer player, Cover cover)
{
    private const float Reaction = 0.3f;
    private const float StepSeconds = 0.6f;
    private const float BurstSeconds = 0.25f;
    private const float RestSeconds = 0.3f;

    private readonly InputFeed _hands = player.Application.Input.Feed;
    private float _time;
    private float _seenFor;
    private bool _hides;

    /// <summary>The nearest cover to a place that faces another one.</summary>
    public static Cover FindCover(MatchPlayer player, Vector3 near, Vector3 against) =>
        player
            .Application.Scenes.FindAll<Cover>()
            .Where(cover =>
                Vector3.Dot(cover.CoverDirection.Normalized, (against - cover.Position).Flat.Normalized) > 0.7f
            )
            .MinBy(cover => Vector3.Distance(cover.Position, near))
        ?? throw new InvalidOperationException($"No cover faces {against}.");

    /// <summary>To be called in every tick.</summary>
    public void Play()
    {
        _time += TickLoop.Seconds;
        var (vitals, rounds) = (player.Hero.Require<HitPoints>(), player.Hero.Require<Loadout>().AmmoInMagazine);
        var isHurt = vitals.NormalizedArmor < (_hides ? 0.9f : 0.2f);
        var isReloading = player.State == CharacterState.Reloading;
        _hides = isHurt || isReloading || rounds == 0;
        Keep(InputActionId.Action.Crouch, _hides);
        Keep(InputActionId.Action.Reload, rounds == 0 && !isReloading);

        var mark = _hides ? null : player.FindMark();
        _seenFor = mark is null ? 0 : _seenFor + TickLoop.Seconds;
        var isOnTarget = mark is { } chest && _seenFor > Reaction && _hands.TurnTowards(player.Hero, chest) < 2.5f;
        Keep(InputActionId.Action.Fire, isOnTarget && _time % (BurstSeconds + RestSeconds) < BurstSeconds);
        Step(mark is not null);
    }

    /// <summary>Back to the cover, or sideways of it while he fires.</summary>
    private void Step(bool isFighting)
    {
        var way = (cover.Position - player.Position).Flat;
        if (way.Length() < 0.9f && isFighting)
        {
            way =
                Vector3.Cross(Vector3.UnitY, cover.CoverDirection) * (_time % (2 * StepSeconds) < StepSeconds ? 1 : -1);
        }
        else if (way.Length() < 0.25f)
        {
            way = default;
        }

        var (ahead, right) = (player.Hero.Transform.Forward, player.Hero.Transform.Right);
        var heading = way.Normalized;
        Keep(Key.W, Vector3.Dot(heading, ahead) > 0.4f);
        Keep(Key.S, Vector3.Dot(heading, ahead) < -0.4f);
        Keep(Key.D, Vector3.Dot(heading, right) > 0.4f);
        Keep(Key.A, Vector3.Dot(heading, right) < -0.4f);
    }

    private void Keep(int action, bool isHeld) =>
        Keep((Key)player.Application.Controls.KeyboardMap.BindingsOf(action)[0].Control.Number, isHeld);

    private void Keep(Key key, bool isHeld)
    {
        if (isHeld)
        {
            _hands.Press(key);
        }
        else
        {
            _hands.Release(key);
        }
    }
}

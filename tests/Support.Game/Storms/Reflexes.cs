/*
 * Puts a player through a series of trials and names the first that he fails. FindNumbness gives
 * him back control, gets him out of casing, waits until he is ready, checks what he sees, and then
 * has him walk and fire. The trials press real keys and let the match run, so he may move, reload,
 * switch weapons or spend a round. He can also be struck down meanwhile, which is why IsUp is
 * asked again and again: somebody who is down passes.
 */
using Engine.Input;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Support;

/// <summary>Whether a player who is up can still do what every player can.</summary>
internal static class Reflexes
{
    /// <summary>What he cannot; null if he is well.</summary>
    public static string? FindNumbness(MatchPlayer player)
    {
        // Pressing Scoreboard is tried once before the freeze counts as a failure; the texts on
        // his screen then go into the message.
        var match = player.Match;
        var frozen = player.Scope.Resolve<FreezeInput>();
        if (frozen.IsFrozen)
        {
            player.Press(InputActionId.Action.Scoreboard);
            match.Pass(0.5f);
            if (frozen.IsFrozen)
            {
                return $"he has no control: {string.Join(" | ", player.Game.Screen.ShownTexts)}";
            }
        }

        if (player.State == CharacterState.Casing)
        {
            player.Hold(InputActionId.Action.MaskEquip, 1.2f);
        }

        // Going down ends the wait as well, so only somebody who is up and still not ready after 6
        // seconds is reported.
        if (!Within(match, 6, () => player.State is CharacterState.Ready || !IsUp(player)))
        {
            return $"he stays {player.State}";
        }

        if (IsUp(player) && FindOddLook(player) is { } oddity)
        {
            return oddity;
        }

        // IsUp stands on both sides of each trial: the first spares him a trial when he is down,
        // the second excuses a failure if he fell during it. Firing is tried only once walking has
        // passed.
        return !IsUp(player) || Moves(player) || !IsUp(player)
            ? !IsUp(player) || Fires(player) || !IsUp(player)
                ? null
                : "he cannot fire"
            : "he cannot walk";
    }

    /// <summary>He looks through his own eyes, and sees everybody who is ready on his feet with a firearm.</summary>
    private static string? FindOddLook(MatchPlayer player)
    {
        // Relative to his feet: a camera 1.6 above them passes, one at 2.5 or more than 0.8 to the
        // side does not.
        var eye = player.Scope.Resolve<CameraManager>().MainCamera.Transform.Position - player.Position;
        if (eye.Flat.Length() > 0.8f || eye.Y is < 0.4f or > 2.2f)
        {
            return $"he looks from {eye}, as seen from his feet";
        }

        foreach (var view in player.All<CharacterRenderRoot>())
        {
            // A state entered only just now is let pass, as the body may still be catching up. A
            // missing firearm renderer counts like an inactive one.
            if (
                view.SceneObject.Get<PlayFabDataBehaviour>() is not null
                && view.SceneObject.Get<CharacterStateMachine>() is { CurrentState: CharacterState.Ready } mind
                && mind.TimeSinceEnteredState > 1
                && view.CurrentCharacterRenderer is { } body
                && (body.RagdollIsActive || view.CurrentFirearmRenderer?.SceneObject.IsActive != true)
            )
            {
                return $"he sees {view.Object.Id} ready with ragdoll {body.RagdollIsActive}, firearm {view.CurrentFirearmRenderer?.SceneObject.IsActive}";
            }
        }

        return null;
    }

    /// <summary>
    /// IsAtPlay must come first, since Hero throws while there is none.
    /// </summary>
    private static bool IsUp(MatchPlayer player) =>
        player.IsAtPlay && player.Hero.Require<HitPoints>().IsAliveAndNotDowned;

    private static bool Moves(MatchPlayer player)
    {
        // One direction may be blocked, so any of the four will do, each measured from where he
        // stands when its key goes down.
        foreach (var key in (Key[])[Key.W, Key.S, Key.A, Key.D])
        {
            var place = player.Position;
            player.Hands.Press(key);
            var hasMoved = Within(
                player.Match,
                1,
                () => !player.IsAtPlay || Vector3.Distance(player.Position, place) > 0.3f
            );
            player.Hands.Release(key);
            if (hasMoved)
            {
                return true;
            }
        }

        return false;
    }

    private static bool Fires(MatchPlayer player)
    {
        var arms = player.Hero.Require<Loadout>();
        // Two attempts allow for a switch to a weapon that is itself empty and then needs a
        // reload.
        for (var attempt = 0; attempt < 2 && arms.AmmoInMagazine == 0; attempt++)
        {
            player.Press(arms.AmmoInInventory == 0 ? InputActionId.Action.SwitchWeapon : InputActionId.Action.Reload);
            Within(player.Match, 6, () => player.State == CharacterState.Ready && arms.AmmoInMagazine > 0);
        }

        var rounds = arms.AmmoInMagazine;
        if (rounds == 0)
        {
            // With no rounds in reserve either there is nothing to fire, which is no fault of his;
            // with some left, the reload did not work.
            return arms.AmmoInInventory == 0;
        }

        player.Press(InputActionId.Action.Fire);
        return Within(player.Match, 2, () => !player.IsAtPlay || arms.AmmoInMagazine < rounds);
    }

    /// <summary>
    /// Asks before every tenth of a second and once more at the end: 2 seconds make up to 20 passes
    /// and 21 questions, and a condition that already holds costs no time.
    /// </summary>
    private static bool Within(TestMatch match, float seconds, Func<bool> condition)
    {
        for (var step = 0; step < seconds * 10; step++)
        {
            if (condition())
            {
                return true;
            }

            match.Pass(0.1f);
        }

        return condition();
    }
}

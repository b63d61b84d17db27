using Engine.Scenes;
using Legacy.Characters;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Brings back who has fallen: a mate helps them up where they lie, or they begin again after a while.</summary>
internal sealed class Fallen : Component
{
    public const float SecondsToReturn = 7;

    private const float SecondsToHelp = 2.5f;
    private const float Reach = 1.8f;
    private const float HelpedHealth = 0.5f;

    private Roster Roster => SceneObject.Require<Roster>();

    public void Lay(Contestant one) => (one.ReturnsAt, one.Helped) = (Clock.Time + SecondsToReturn, 0);

    protected override void Update()
    {
        if (!SceneObject.Require<Round>().IsRunning)
        {
            return;
        }

        foreach (var one in Roster.All)
        {
            if (one.Avatar is not { State.IsDeath: true } avatar)
            {
                continue;
            }

            var helper = HelperOf(one, avatar);
            one.Helped = helper is null
                ? 0
                : one.Helped + Clock.DeltaTime * (1 + Talents.ShareOf(helper.Character, PassiveAbilityType.ReviveTime));
            if (one.Helped >= SecondsToHelp)
            {
                helper!.Deeds.m_Player.ReviveCount++;
                Raise(one, avatar, (avatar.Feet, avatar.State.Yaw), HelpedHealth);
            }
            else if (helper is null && Clock.Time >= one.ReturnsAt)
            {
                Loadout.Of(one.Character).Pack(avatar.Data);
                avatar.Take(Loadout.Of(one.Character).Big);
                Raise(one, avatar, Round.StartOf(one), health: 1);
                one.Mend(one.Status.MaximumSP);
            }
        }
    }

    private Contestant? HelperOf(Contestant fallen, ArcadePlayer avatar)
    {
        foreach (var mate in Roster.All)
        {
            if (
                mate.Side == fallen.Side
                && mate.Standing is { IsUsing: true } helper
                && Vector3.Distance(helper.Feet, avatar.Feet) < Reach
            )
            {
                return mate;
            }
        }

        return null;
    }

    private static void Raise(Contestant one, ArcadePlayer avatar, (Vector3 Position, float Yaw) place, float health)
    {
        one.Status.ActualHP = one.Status.MaximumHP * health;
        avatar.State.IsDeath = false;
        one.ShowStatus();
        avatar.TellAmmo();
        var answer = Player_RespawnAnswer.Raise(one.Peer);
        (answer.Position, answer.Yaw, answer.ConnectionIndex) = (place.Position, place.Yaw, one.Peer);
        answer.Send();
        var reset = Player_ResetEvent.Raise(avatar.Entity);
        (reset.Position, reset.Yaw, reset.ResetRotation) = (place.Position, place.Yaw, true);
        reset.Send();
    }
}

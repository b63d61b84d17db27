using Legacy.Characters;
using Legacy.Network;
using Legacy.Schema;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Arcade.Match;

/// <summary>Somebody who takes part, as the server knows them.</summary>
internal sealed class Contestant(int peer, string player)
{
    public int Peer => peer;

    /// <summary>The id that was made sure of when they came in.</summary>
    public string Player => player;

    /// <summary>The side that matchmaking has found for them, if any.</summary>
    public ArcadeSide Wanted { get; init; }

    public ArcadeSide Side { get; private set; }
    public PlayerCharacter Character { get; set; }
    public bool IsPresent { get; set; }

    /// <summary>Whether they have seen who plays, and from when that no longer matters.</summary>
    public bool IsReady { get; set; }
    public float ReadyFrom { get; set; }

    /// <summary>Null until they say whether they play the next round.</summary>
    public bool? WantsMore { get; set; }

    /// <summary>What they have done in this round, and in those before.</summary>
    public MissionStatistic Deeds { get; set; } = new();
    public StatisticData Career { get; set; } = new();
    public int Bags { get; set; }

    public Entity? Body { get; set; }

    /// <summary>Health and armour, as long as the body is there.</summary>
    public ObjectStatusBase Status { get; set; } = null!;

    /// <summary>The abilities at hand, in the order of their keys.</summary>
    public List<Skill> Skills { get; } = [];

    /// <summary>Until when, in the server's time, nobody can hurt them, their abilities fail, or their armour is no use.</summary>
    public float ProtectedUntil { get; set; }
    public float JammedUntil { get; set; }
    public float ShreddedUntil { get; set; }

    /// <summary>Until when a part of what hurts them goes back to who did it.</summary>
    public float AvengedUntil { get; set; }

    /// <summary>Until when they hit harder, as a mate has warned them.</summary>
    public float WarnedUntil { get; set; }

    /// <summary>How often felling somebody has healed them, and from when it may again.</summary>
    public int Sips { get; set; }
    public float ThirstyFrom { get; set; }

    /// <summary>When they begin again after a fall, and for how long a mate has been helping them up.</summary>
    public float ReturnsAt { get; set; }
    public float Helped { get; set; }

    public ArcadePlayer? Avatar => Body is { IsAttached: true } body ? body.SceneObject.Require<ArcadePlayer>() : null;

    /// <summary>The avatar, while it is on its feet.</summary>
    public ArcadePlayer? Standing => Avatar is { State.IsDeath: false } avatar ? avatar : null;

    /// <summary>Puts them on a side, and tells them.</summary>
    public void Join(ArcadeSide side)
    {
        Side = side;
        var team = CHS_TeamAssignedEvent.Raise(peer);
        team.TeamIndex = (int)side;
        team.Send();
    }

    /// <summary>Has everybody see how they are.</summary>
    public void ShowStatus()
    {
        if (Avatar is not { State: { } state })
        {
            return;
        }

        state.HPNormalized = Status.ActualHP / Status.MaximumHP;
        (state.SPActual, state.SPMax) = ((int)MathF.Ceiling(Status.ActualSP), (int)Status.MaximumSP);
        (state.ESPActual, state.ESPMax) = ((int)MathF.Ceiling(Status.ActualESP), (int)Status.MaximumESP);
    }

    public void Heal(float health)
    {
        Status.ActualHP = Math.Min(Status.MaximumHP, Status.ActualHP + health);
        ShowStatus();
    }

    public void Mend(float armour)
    {
        Status.ActualSP = Math.Min(Status.MaximumSP, Status.ActualSP + armour);
        ShowStatus();
    }
}

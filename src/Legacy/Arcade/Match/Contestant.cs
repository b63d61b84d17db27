using Legacy.Network;
using Legacy.Schema;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Arcade.Match;

public enum ArcadeSide
{
    None,
    Heisters,
    Enforcers,
}

/// <summary>Somebody who takes part, as the server knows them.</summary>
internal sealed class Contestant(int peer, string player)
{
    public int Peer => peer;

    /// <summary>The id that was made sure of when they came in.</summary>
    public string Player => player;

    public ArcadeSide Side { get; private set; }
    public PlayerCharacter Character { get; set; }
    public bool IsPresent { get; set; }
    public bool IsReady { get; set; }
    public bool WantsMore { get; set; }
    public int Kills { get; set; }
    public int Bags { get; set; }
    public Entity? Body { get; set; }

    /// <summary>Until when, in the server's time, nobody can hurt them, their abilities fail, or their armour is thin.</summary>
    public float ProtectedUntil { get; set; }
    public float JammedUntil { get; set; }
    public float ShreddedUntil { get; set; }

    /// <summary>Until when a part of what hurts them goes back to who did it.</summary>
    public float AvengedUntil { get; set; }

    /// <summary>How often felling somebody has healed them, and from when it may again.</summary>
    public int Sips { get; set; }
    public float ThirstyFrom { get; set; }

    public ArcadePlayer? Avatar => Body is { IsAttached: true } body ? body.SceneObject.Require<ArcadePlayer>() : null;

    /// <summary>Puts them on a side, and tells them.</summary>
    public void Join(ArcadeSide side)
    {
        Side = side;
        var team = CHS_TeamAssignedEvent.Raise(peer);
        team.TeamIndex = (int)side;
        team.Send();
    }
}

/*
 * Keeps a main and a secondary colour for friends, enemies and neutrals, and picks one by the team
 * and its relation to the local player.
 */
using Engine.Content;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>The colours by which the player tells the sides apart.</summary>
public sealed class FriendAndEnemyDescriptionAsset : DataAsset
{
    [field: Serialized]
    public Color FriendColor { get; init; }

    [field: Serialized]
    public Color FriendSecondaryColor { get; init; }

    [field: Serialized]
    public Color EnemyColor { get; init; }

    [field: Serialized]
    public Color EnemySecondaryColor { get; init; }

    [field: Serialized]
    public Color NeutralColor { get; init; }

    [field: Serialized]
    public Color NeutralSecondaryColor { get; init; }

    public Color GetColorByTeam(NetworkTeamId teamId, bool isOnLocalTeam, bool secondary = false)
    {
        // The order matters: the local team is tested first, so civilians on the local team get
        // the friend's colours. A team that is neither local nor civilian counts as an enemy.
        var (first, second) =
            isOnLocalTeam ? (FriendColor, FriendSecondaryColor)
            : teamId == NetworkTeamId.Civilians ? (NeutralColor, NeutralSecondaryColor)
            : (EnemyColor, EnemySecondaryColor);
        return secondary ? second : first;
    }
}

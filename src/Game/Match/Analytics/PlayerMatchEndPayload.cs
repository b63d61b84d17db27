/*
 * Copies a character's match counters into plain numbers, so the record no longer changes when the
 * models do.
 */
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>What a player's character has come to in one match.</summary>
public readonly record struct PlayerMatchEndPayload(
    int NumKills,
    int NumDeaths,
    int NumDowns,
    int NumRevives,
    int ShotsFired,
    int ShotsHit,
    int CiviliansKilled
)
{
    /// <summary>
    /// Each counter is read on its own: a missing model gives 0 for its counters and leaves the
    /// others intact, and a null character gives 0 throughout.
    /// </summary>
    public PlayerMatchEndPayload(CharacterModel? character)
        : this(
            character?.DamageDealerModel?.NumKills.Value ?? 0,
            character?.DamageReceiverModel?.NumDeaths.Value ?? 0,
            character?.HitPointsModel?.NumDowns.Value ?? 0,
            character?.InteractorModel?.Revives.Value ?? 0,
            character?.FirearmSimulatorModel?.ShotsFired.Value ?? 0,
            character?.FirearmSimulatorModel?.ShotsHit.Value ?? 0,
            character?.DamageDealerModel?.CivKills.Value ?? 0
        ) { }
}

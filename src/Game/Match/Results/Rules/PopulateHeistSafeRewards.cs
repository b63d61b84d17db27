/*
 * Builds the id of the safe that a heist pays out by joining the queue entry's node type, the
 * highest district the player has unlocked and a difficulty with underscores. ItemId works this
 * out anew at each read, from the match instance and the primary progression track, and throws if
 * either cannot be had.
 */
using Engine.Injection;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Progression;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>A safe of the player's furthest district, and of the match's difficulty as far as he has unlocked it.</summary>
public sealed class PopulateHeistSafeRewards : ItemRewardRule
{
    [Inject]
    private Locator<MatchInstanceData> _matchInstanceDataLocator = null!;

    [Inject]
    private ProgressionTrackCatalogue _tracks = null!;

    [Inject]
    private JsonSerializer _jsonSerializer = null!;

    protected override ShortId ItemId
    {
        get
        {
            if (!_matchInstanceDataLocator.TryGetInstance(out var match))
            {
                throw new InvalidOperationException("Cannot PopulateHeistSafeRewards without MatchInstanceData");
            }

            var track = Reputation;
            // The lower number wins, so the enum's values have to rise with the difficulty: a
            // match at 3 for a player unlocked up to 1 gives 1.
            var difficulty = (Difficulty)Math.Min((int)match.Difficulty, (int)track.GetHighestUnlockedDifficulty());
            return $"{MatchInput.MatchmakingQueueEntry.NodeType}_{track.GetHighestUnlockedDistrict()}_{difficulty}";
        }
    }

    private ProgressionTrackComponent Reputation =>
        _tracks.TryGetInstance(InventoryConfigConstants.PrimaryProgressionTrackId, out var instance)
        && instance.TryGetOrCreateComponent<ProgressionTrackComponent>(_jsonSerializer, out var track)
            ? track
            : throw new InvalidOperationException("Expected the player to have the primary progression track.");
}

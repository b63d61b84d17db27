using Backend.ClientModels;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>What a match is launched with; its scope has it as a service.</summary>
public sealed partial class MatchInput(
    GameMode gameMode,
    EntityKey localPlayerEntityKey,
    string? roomName,
    string? playFabRegion,
    Backend.MultiplayerModels.GetMatchResult? getMatchResult,
    bool isPeerToPeer,
    MatchmakingQueueCatalogue.Entry matchmakingQueueEntry,
    Difficulty? difficultyOverride,
    int? randomSeedOverride
)
{
    public GameMode GameMode => gameMode;
    public EntityKey LocalPlayerEntityKey => localPlayerEntityKey;
    public string? RoomName => roomName;
    public string? PlayFabRegion => playFabRegion;
    public Backend.MultiplayerModels.GetMatchResult? GetMatchResult => getMatchResult;
    public bool IsPeerToPeer => isPeerToPeer;
    public MatchmakingQueueCatalogue.Entry MatchmakingQueueEntry => matchmakingQueueEntry;
    public Difficulty? DifficultyOverride => difficultyOverride;
    public int? RandomSeedOverride => randomSeedOverride;
}

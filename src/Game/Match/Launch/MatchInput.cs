using Backend.ClientModels;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>What a match is launched with; its scope has it as a service.</summary>
public sealed class MatchInput(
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

    public bool IsTutorial =>
        MatchmakingQueueEntry.MatchmakingQueueName == App.GlobalStateMachine.TutorialMatchmakingQueue;

    /// <summary>The matchmaker's entry of a player, or null if it has not sent him.</summary>
    public Backend.MultiplayerModels.MatchmakingPlayerWithTeamAssignment? FindMember(string? entityId) =>
        GetMatchResult?.Members?.Find(member => member.Entity?.Id == entityId);

    /// <summary>The launcher adds the level, the pool and the way to the other players.</summary>
    public SessionArgs ToStartGameArgs(PlayFabToRelayRegionMap regionMap) =>
        new()
        {
            Mode = GameMode,
            SessionName = RoomName ?? "",
            Region = GameMode == GameMode.Single ? "" : regionMap.GetRelayRegion(PlayFabRegion),
            PlayerCount =
                MatchmakingQueueEntry.MaxPlayers + (GameMode == GameMode.Server || GetMatchResult is not null ? 1 : 0),
        };

    public override string ToString() =>
        $"GameMode: {GameMode}, LocalPlayerEntityKey: {LocalPlayerEntityKey.Id}, RoomName: {RoomName}, "
        + $"PlayFabRegion: {PlayFabRegion}, IsPeerToPeer: {IsPeerToPeer}, "
        + $"MatchmakingQueueEntry: {MatchmakingQueueEntry.MatchmakingQueueName}";
}

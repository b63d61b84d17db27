using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed partial class MatchInput
{
    public bool IsTutorial =>
        MatchmakingQueueEntry.MatchmakingQueueName == App.GlobalStateMachine.TutorialMatchmakingQueue;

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

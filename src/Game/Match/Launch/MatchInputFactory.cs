using Backend.ClientModels;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed partial class MatchInputFactory(MatchmakingQueueCatalogue queues)
{
    public Task<MatchInput> GetSinglePlayerMatchInput(
        EntityKey localEntityKey,
        string queueName,
        Difficulty difficulty
    ) =>
        queues.TryGetMatchmakingQueue(queueName, out var queue)
            ? Task.FromResult(
                new MatchInput(
                    GameMode.Single,
                    localEntityKey,
                    null,
                    null,
                    null,
                    isPeerToPeer: true,
                    queue,
                    difficulty,
                    null
                )
            )
            : throw new KeyNotFoundException($"Unknown matchmaking queue: {queueName}");
}

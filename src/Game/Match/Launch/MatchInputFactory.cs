using Backend.MultiplayerModels;
using Engine.Net;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Progression;
using EntityKey = Backend.ClientModels.EntityKey;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Describes a match for each way into one: alone, through matchmaking, or as a server without a player.</summary>
public sealed class MatchInputFactory(MatchmakingQueueCatalogue queues, ILogger logger)
{
    public Task<MatchInput> GetSinglePlayerMatchInput(
        EntityKey localEntityKey,
        string queueName,
        Difficulty difficulty
    ) =>
        Task.FromResult(
            new MatchInput(
                GameMode.Single,
                localEntityKey,
                null,
                null,
                null,
                isPeerToPeer: true,
                QueueOf(queueName),
                difficulty,
                null
            )
        );

    /// <summary>Without a server of its own, a match is hosted by its first member.</summary>
    public Task<MatchInput> GetClientMatchInput(EntityKey localEntityKey, string queueName, GetMatchResult match)
    {
        var queue = QueueOf(queueName);
        if (match.Members is not [var first, ..])
        {
            throw new InvalidOperationException("Match expected to have at least 1 member.");
        }

        var difficulty = GetDifficulty(match);
        var isPeerToPeer = match.ServerDetails is null;
        var hosts = isPeerToPeer && first.Entity?.Id == localEntityKey.Id;
        return Task.FromResult(
            new MatchInput(
                hosts ? GameMode.Host : GameMode.Client,
                localEntityKey,
                match.MatchId,
                isPeerToPeer ? match.RegionPreferences?.FirstOrDefault() : match.ServerDetails!.Region,
                match,
                isPeerToPeer,
                queue,
                hosts ? difficulty : null,
                null
            )
        );
    }

    public Task<MatchInput> GetDedicatedServerMatchInput(
        EntityKey localEntityKey,
        string queueName,
        string region,
        GetMatchResult match
    ) =>
        Task.FromResult(
            new MatchInput(
                GameMode.Server,
                localEntityKey,
                match.MatchId,
                region,
                match,
                isPeerToPeer: false,
                QueueOf(queueName),
                GetDifficulty(match),
                null
            )
        );

    /// <summary>The match's difficulty: the highest that any member has asked for.</summary>
    public Difficulty GetDifficulty(GetMatchResult match) =>
        match.Members.Max(member => GetDifficulty(member.Attributes));

    public Difficulty GetDifficulty(MatchmakingPlayerAttributes? attributes)
    {
        if (JObject.Parse(attributes?.EscapedDataObject ?? "{}")[nameof(Difficulty)]?.ToString() is not { } text)
        {
            logger.LogError("No 'Difficulty' attribute found. Defaulting to Easy");
            return Difficulty.Easy;
        }

        if (Enum.TryParse<Difficulty>(text, ignoreCase: true, out var difficulty) && Enum.IsDefined(difficulty))
        {
            return difficulty;
        }

        logger.LogError("Could not parse {0} as Difficulty. Defaulting to Easy", text);
        return Difficulty.Easy;
    }

    private MatchmakingQueueCatalogue.Entry QueueOf(string name) =>
        queues.TryGetMatchmakingQueue(name, out var queue)
            ? queue
            : throw new KeyNotFoundException($"Unknown matchmaking queue: {name}");
}

/*
 * Gets the local player into a match of a queue, either alone or through a PlayFab matchmaking
 * ticket. Online, Enqueue creates the ticket, AwaitMatch polls it until it names a match, and
 * Describe turns that match into the player's input; offline, the factory builds the input
 * directly. The steps are public as well, so a caller can keep the ticket id between them, and
 * OngoingMatch uses Describe alone to look up a match that it remembers. Polling ends with the
 * scope.
 */
using Backend;
using Backend.MultiplayerModels;
using Engine.Async;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The shortest way into a queue's match: no lobby and no party, alone or with whoever the matchmaker finds.</summary>
public sealed class QuickMatch(
    AuthFacade authFacade,
    MatchInputFactory factory,
    MatchmakingQueueCatalogue queues,
    LeftoverTickets leftoverTickets,
    Scope scope
)
{
    /// <summary>
    /// The pause between two looks at a ticket, counted from the answer to the last one, so a slow
    /// backend is asked less often.
    /// </summary>
    private static readonly TimeSpan AskingInterval = TimeSpan.FromSeconds(0.5);

    /// <summary>The difficulty that is open to a new player.</summary>
    public static Difficulty FirstDifficultyOf(string queueName) =>
        queueName == GlobalStateMachine.TutorialMatchmakingQueue ? Difficulty.Tutorial : Difficulty.Easy;

    public async Task<MatchInput> Find(string queueName, bool isOnline)
    {
        var difficulty = FirstDifficultyOf(queueName);
        // Enqueue is awaited while the argument is built, so a ticket that can't be created fails
        // here before any polling begins.
        return await (
            isOnline ? AwaitMatch(queueName, await Enqueue(queueName, difficulty)) : Alone(queueName, difficulty)
        );
    }

    public async Task<MatchInput> Alone(string queueName, Difficulty difficulty) =>
        await factory.GetSinglePlayerMatchInput(await LocalPlayer(), queueName, difficulty);

    /// <summary>Gives the ticket's id. Of those who are put together, the one who has waited longest hosts.</summary>
    public async Task<string> Enqueue(string queueName, Difficulty difficulty)
    {
        var player = await LocalPlayer();
        // An unknown queue throws while the request is being built, before a ticket is asked for.
        // The difficulty travels as JSON text: for Easy the attributes read {"Difficulty":"Easy"}.
        var request = new CreateMatchmakingTicketRequest
        {
            QueueName = queueName,
            GiveUpAfterSeconds = queues.TryGetMatchmakingQueue(queueName, out var queue)
                ? queue.GiveUpAfterSeconds
                : throw new ArgumentException($"Unknown matchmaking queue: {queueName}"),
            Creator = new()
            {
                Entity = new() { Id = player.Id, Type = player.Type },
                Attributes = new() { EscapedDataObject = $$"""{"Difficulty":"{{difficulty}}"}""" },
            },
        };
        // The request is handed over as a delegate, so that LeftoverTickets decides when it is
        // sent. It reuses the same request object if it is called more than once.
        var ticket = await leftoverTickets.GiveWayTo(
            () =>
                authFacade.WrapAPICall<CreateMatchmakingTicketRequest, CreateMatchmakingTicketResult>(
                    PlayFabMultiplayerAPI.CreateMatchmakingTicket,
                    request,
                    LogLevel.Warning,
                    isRepeatable: true
                ),
            scope.Ending
        );
        return ticket.TicketId!;
    }

    public async Task<MatchInput> AwaitMatch(string queueName, string ticketId) =>
        await Describe(queueName, await AwaitMatchId(queueName, ticketId));

    /// <summary>The local player's input for a match that the matchmaker has made.</summary>
    public async Task<MatchInput> Describe(
        string queueName,
        string matchId,
        LogLevel exceptionLogLevel = LogLevel.Error
    )
    {
        // The members' attributes are asked for along with the match, as objects rather than
        // escaped text. The log level is the caller's choice, since OngoingMatch expects that a
        // remembered match may be gone and passes Warning.
        var match = await authFacade.WrapAPICall<GetMatchRequest, GetMatchResult>(
            PlayFabMultiplayerAPI.GetMatch,
            new()
            {
                MatchId = matchId,
                QueueName = queueName,
                EscapeObject = true,
                ReturnMemberAttributes = true,
            },
            exceptionLogLevel
        );
        return await factory.GetClientMatchInput(await LocalPlayer(), queueName, match);
    }

    private async Task<string> AwaitMatchId(string queueName, string ticketId)
    {
        // There is no time limit here: the loop ends with a match id, a cancelled ticket, a failed
        // call or the end of the scope. The limit on waiting is the GiveUpAfterSeconds that the
        // ticket was created with.
        while (true)
        {
            var ticket = await authFacade.WrapAPICall<GetMatchmakingTicketRequest, GetMatchmakingTicketResult>(
                PlayFabMultiplayerAPI.GetMatchmakingTicket,
                new() { QueueName = queueName, TicketId = ticketId }
            );
            // The match id is looked at first, so a ticket that has one counts as matched whatever
            // else it carries.
            if (ticket.MatchId is { } matchId)
            {
                return matchId;
            }

            if (ticket.CancellationReasonString is { } reason)
            {
                throw new InvalidOperationException($"No match was found in {queueName}: {reason}.");
            }

            // Unscaled time keeps the polling going at the same pace when game time is slowed or
            // paused.
            await Frame.DelayUnscaled(AskingInterval, scope.Ending);
        }
    }

    private async Task<Backend.ClientModels.EntityKey> LocalPlayer()
    {
        var player = (await authFacade.EnsureAuthenticated(passive: true)).Entity;
        // Copied field by field into the client API's key type, which the input factory takes.
        return new() { Id = player.Id, Type = player.Type };
    }
}

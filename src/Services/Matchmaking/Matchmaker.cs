namespace Services.Matchmaking;

/// <summary>
/// Puts tickets of one queue and difficulty together, oldest first. A match starts when it is full, when its oldest ticket
/// has waited long enough, or when a crew has nobody to wait for. There is no timer: it looks whenever somebody asks after
/// a ticket.
/// </summary>
internal static class Matchmaker
{
    /// <summary>Clients ask every 8 seconds. One that has missed two turns is likely gone, and would make a poor host.</summary>
    private static readonly TimeSpan Silence = TimeSpan.FromSeconds(20);

    /// <summary>Ends the tickets whose time is up, but not before those who can play together are sent off.</summary>
    public static void Conclude(Call call)
    {
        var overdue = call.Sql.List(
            $"SELECT DISTINCT queue, difficulty FROM tickets WHERE status = 'WaitingForMatch' AND gives_up <= {call.SteadyNow}",
            row => (Queue: row.Text(0), Difficulty: row.Text(1))
        );
        foreach (var (name, difficulty) in overdue)
        {
            var queue = call.Title.Queues.GetValueOrDefault(name);
            if (queue is null || TryRun(call, queue, difficulty))
            {
                call.Sql.Run(
                    $"""
                    UPDATE tickets SET status = 'Canceled', reason = 'Timeout'
                    WHERE status = 'WaitingForMatch' AND gives_up <= {call.SteadyNow} AND queue = {name} AND difficulty = {difficulty}
                    """
                );
            }
        }

        call.Sql.Run(
            $"UPDATE tickets SET status = 'Canceled', reason = 'Timeout' WHERE status = 'WaitingForPlayers' AND gives_up <= {call.SteadyNow}"
        );
    }

    /// <summary>False if the queue is so full that it has just been looked through, and rests.</summary>
    public static bool TryRun(Call call, MatchQueue queue, string difficulty)
    {
        if (call.QueuePace.IsResting(queue, difficulty, call.SteadyNow))
        {
            return false;
        }

        var tickets = Ticket.ListWaiting(call, queue, difficulty, askedSince: call.SteadyNow - Silence);
        var waiting = tickets
            .GroupBy(ticket => ticket.Party ?? ticket.Id)
            .SelectMany(party => party.Chunk(party.First().Party is null ? 1 : queue.MaxPlayers))
            .Select(tickets => new Party(tickets))
            .Where(party => party.IsComplete(queue) || call.SteadyNow - party.Created >= queue.Patience)
            .ToList();
        call.QueuePace.Note(queue, difficulty, tickets.Count, call.SteadyNow);
        while (waiting is [var oldest, ..])
        {
            var (parties, seats) = Fill(queue, waiting);
            waiting.RemoveAll(parties.Contains);
            if (
                seats.Count >= queue.MaxPlayers
                || HasWaitedLongEnough(call, queue, oldest, seats.Count)
                || IsCrewOnItsOwn(call, parties)
            )
            {
                var match = call.Matches.Start(queue.MatchmakingQueueName, difficulty, WithHostFirst(call, seats));
                foreach (var ticket in parties.SelectMany(party => party.Tickets))
                {
                    call.Sql.Run(
                        $"UPDATE tickets SET status = 'Matched', match_id = {match.Id} WHERE id = {ticket.Id}"
                    );
                }
            }
        }

        return true;
    }

    /// <summary>The one who has waited longest hosts, unless others have waited for him in vain.</summary>
    private static List<Seat> WithHostFirst(Call call, List<Seat> seats)
    {
        var host = seats.MinBy(seat => call.Matches.CountUnreached(seat.Player))!;
        return [host, .. seats.Where(seat => seat != host)];
    }

    /// <summary>By the queue's rules nobody plays alone where that makes no match; who runs the services may decide otherwise.</summary>
    private static bool HasWaitedLongEnough(Call call, MatchQueue queue, Party oldest, int players) =>
        call.Options.MatchFillTime is { } time
            ? call.SteadyNow - oldest.Created >= time
            : call.SteadyNow - oldest.Created >= queue.Patience && (players > 1 || queue.AllowSinglePlayerServer);

    /// <summary>Whoever is by himself may have friends who are only just starting their games.</summary>
    private static bool IsCrewOnItsOwn(Call call, List<Party> parties) =>
        parties is [{ Members: [_, _, ..] crew }]
        && !call.Chat.HasAnybodyFree(besides: crew.ConvertAll(member => member.Player.EntityId));

    /// <summary>Each party goes to the emptier team, whole; only one that is larger than a team plays against itself.</summary>
    private static (List<Party> Parties, List<Seat> Seats) Fill(MatchQueue queue, List<Party> waiting)
    {
        var (parties, seats) = (new List<Party>(), new List<Seat>());
        foreach (var party in waiting)
        {
            var size = party.Members.Count;
            if (seats.Count > 0 && seats.Count + size > queue.MaxPlayers)
            {
                continue;
            }

            var team = EmptiestTeam();
            if (seats.Count > 0 && Count(team) + size > queue.TeamSize)
            {
                continue;
            }

            parties.Add(party);
            party.Members.ForEach(member =>
                seats.Add(new Seat(member.Player, size > queue.TeamSize ? EmptiestTeam() : team, member.Attributes!))
            );
        }

        return (parties, seats);

        int Count(int team) => seats.Count(seat => seat.Team == team);
        int EmptiestTeam() => Enumerable.Range(Matches.FirstTeam, queue.TeamCount).MinBy(Count);
    }

    /// <summary>Players who stay together: on one ticket, or on several that name the same party because it fills a match.</summary>
    private sealed record Party(Ticket[] Tickets)
    {
        public List<TicketMember> Members { get; } = [.. Tickets.SelectMany(ticket => ticket.Members)];
        public DateTime Created => Tickets[0].Created;

        public bool IsComplete(MatchQueue queue) => Tickets[0].Party is null || Members.Count >= queue.MaxPlayers;
    }
}

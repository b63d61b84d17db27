namespace Services.Matchmaking;

/// <summary>
/// Puts tickets of one queue and difficulty together, oldest first. A match starts when it is full, or when its oldest
/// ticket has waited long enough. There is no timer: it looks whenever somebody asks after a ticket.
/// </summary>
internal static class Matchmaker
{
    /// <summary>Clients ask every 8 seconds. One that has missed two turns is likely gone, and would make a poor host.</summary>
    private static readonly TimeSpan _silence = TimeSpan.FromSeconds(20);

    public static void Run(Call call, MatchQueue queue, string difficulty)
    {
        var waiting = call
            .Sql.List(
                $"""
                SELECT id FROM tickets WHERE status = 'WaitingForMatch' AND queue = {queue.MatchmakingQueueName}
                    AND difficulty = {difficulty} AND last_asked > {call.Now - _silence} ORDER BY rowid
                """,
                row => row.Text(0)
            )
            .ConvertAll(id => Ticket.Find(call, id)!)
            .FindAll(ticket => ticket.Members.Count > 0);
        while (waiting is [var oldest, ..])
        {
            var (tickets, seats) = Fill(queue, waiting);
            waiting.RemoveAll(tickets.Contains);
            if (seats.Count >= queue.MaxPlayers || call.Now - oldest.Created >= call.Options.MatchFillTime)
            {
                var match = call.Matches.Start(queue.MatchmakingQueueName, seats);
                tickets.ForEach(ticket =>
                    call.Sql.Run($"UPDATE tickets SET status = 'Matched', match_id = {match.Id} WHERE id = {ticket.Id}")
                );
            }
        }
    }

    /// <summary>Each party goes to the emptier team, whole; only one that is larger than a team plays against itself.</summary>
    private static (List<Ticket> Tickets, List<Seat> Seats) Fill(MatchQueue queue, List<Ticket> waiting)
    {
        var (tickets, seats) = (new List<Ticket>(), new List<Seat>());
        foreach (var ticket in waiting)
        {
            var team = EmptiestTeam();
            var size = ticket.Members.Count;
            if (seats.Count > 0 && (Count(team) + size > queue.TeamSize || seats.Count + size > queue.MaxPlayers))
            {
                continue;
            }

            tickets.Add(ticket);
            ticket.Members.ForEach(member =>
                seats.Add(new Seat(member.Player, size > queue.TeamSize ? EmptiestTeam() : team, member.Attributes!))
            );
        }

        return (tickets, seats);

        int Count(int team) => seats.Count(seat => seat.Team == team);
        int EmptiestTeam() => Enumerable.Range(Matches.FirstTeam, queue.TeamCount).MinBy(Count);
    }
}

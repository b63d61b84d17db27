/*
 * Reads and writes the player's session ticket, null until one is set, through a facility of the
 * current application.
 */
using Engine;

namespace Legacy.Online.Matchmaking;

public static class NMMClientSettings
{
    public static string? SessionTicket
    {
        get => Application.Current.Facility<Session>().Ticket;
        set => Application.Current.Facility<Session>().Ticket = value;
    }

    private sealed class Session
    {
        public string? Ticket;
    }
}

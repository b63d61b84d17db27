using Services.Chat;
using Services.Matchmaking;
using Services.SaveData;
using Services.Storage;
using Services.Titles;

namespace Services;

/// <summary>What all calls to one running host share.</summary>
internal sealed record Site(ServicesOptions Options, Database Database, ServedTitle Title, ChatRooms Chat)
{
    private readonly DateTime _startedAt = Options.Time.GetUtcNow().UtcDateTime;
    private readonly long _start = Options.Time.GetTimestamp();

    public FileLinks FileLinks { get; } = new();
    public QueuePace QueuePace { get; } = new();

    /// <summary>In UTC as of the start. It goes on evenly when the clock is put right.</summary>
    public DateTime SteadyNow => _startedAt + Options.Time.GetElapsedTime(_start);

    public async Task<T> RunAsync<T>(Origin origin, Func<Call, T> work, string? verifiedSubject = null)
    {
        Call? call = null;
        var result = await Database
            .RunAsync(
                origin.Remote,
                sql => work(call = new Call(this, sql, origin) { VerifiedSubject = verifiedSubject })
            )
            .ConfigureAwait(false);
        call!.RemovedEntities.ForEach(Chat.Expel);
        return result;
    }
}

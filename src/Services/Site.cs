using Services.Chat;
using Services.SaveData;
using Services.Storage;
using Services.Titles;

namespace Services;

/// <summary>What all calls to one running host share.</summary>
internal sealed record Site(ServicesOptions Options, Database Database, ServedTitle Title, ChatRooms Chat)
{
    public FileLinks FileLinks { get; } = new();

    public async Task<T> RunAsync<T>(Origin origin, Func<Call, T> work, string? verifiedSubject = null)
    {
        Call? call = null;
        var result = await Database
            .RunAsync(sql => work(call = new Call(this, sql, origin) { VerifiedSubject = verifiedSubject }))
            .ConfigureAwait(false);
        call!.RemovedEntities.ForEach(Chat.Expel);
        return result;
    }
}

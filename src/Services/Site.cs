using Services.Functions;
using Services.SaveData;
using Services.Storage;
using Services.Titles;

namespace Services;

/// <summary>What all calls to one running host share.</summary>
internal sealed record Site(ServicesOptions Options, Database Database, TitleContent Title, CloudFunctions Functions)
{
    public FileLinks FileLinks { get; } = new();

    public Task<T> RunAsync<T>(Origin origin, Func<Call, T> work, string? verifiedSubject = null) =>
        Database.RunAsync(sql => work(new Call(this, sql, origin) { VerifiedSubject = verifiedSubject }));
}

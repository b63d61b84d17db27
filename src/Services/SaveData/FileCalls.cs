using Backend.DataModels;
using Services.Accounts;

namespace Services.SaveData;

/// <summary>An account's files, which only their owner sees. An upload replaces its file when it is finalised, never before.</summary>
internal static class FileCalls
{
    private const int Most = 16;

    /// <summary>Together with the uploads that are open.</summary>
    private const int MostBytes = 2 << 20;

    private static readonly TimeSpan LinkLifetime = TimeSpan.FromMinutes(15);

    public static GetFilesResponse List(Call call, GetFilesRequest request)
    {
        var owner = call.Accounts.RequireCaller(request.Entity?.Id);
        var files = call.Sql.List(
            $"SELECT name, length(content) FROM files WHERE account = {owner.Key}",
            row => new GetFileMetadata
            {
                FileName = row.Text(0),
                Size = row.Int(1),
                DownloadUrl = Address(call, row.Text(0), null),
            }
        );
        return new()
        {
            Entity = new() { Id = owner.EntityId, Type = Account.EntityType },
            Metadata = files.ToDictionary(file => file.FileName),
            ProfileVersion = owner.Objects.Version.Current,
        };
    }

    public static InitiateFileUploadsResponse Initiate(Call call, InitiateFileUploadsRequest request)
    {
        var (owner, version) = BeginChange(call, request.Entity, request.ProfileVersion);
        var result = new InitiateFileUploadsResponse { ProfileVersion = version };
        call.Sql.Run($"DELETE FROM uploads WHERE expires <= {call.Now}");
        foreach (var name in request.FileNames.Distinct())
        {
            if (
                call.Sql.Run(
                    $"INSERT OR IGNORE INTO uploads VALUES ({owner}, {Refusal.UnlessText(name, "A file's name", 100)}, {version}, NULL, {call.Now + LinkLifetime})"
                ) == 0
            )
            {
                throw new Refusal(PlayFabErrorCode.EntityFileOperationPending, $"An upload of {name} is open.");
            }

            result.UploadDetails.Add(new() { FileName = name, UploadUrl = Address(call, name, version) });
        }

        var count = call.Sql.Number(
            $"SELECT count(*) FROM (SELECT name FROM files WHERE account = {owner} UNION SELECT name FROM uploads WHERE account = {owner})"
        );
        return count <= Most ? result : throw Refusal.Invalid($"An entity has {Most} files at most.");
    }

    public static FinalizeFileUploadsResponse Finish(Call call, FinalizeFileUploadsRequest request)
    {
        var (owner, version) = BeginChange(call, request.Entity, request.ProfileVersion);
        foreach (var name in request.FileNames.Distinct())
        {
            var stored = call.Sql.Run(
                $"INSERT OR REPLACE INTO files SELECT account, name, content FROM uploads WHERE account = {owner} AND name = {name} AND content NOT NULL"
            );
            if (stored == 0)
            {
                throw NoUpload();
            }

            CloseUpload(call, name);
        }

        return new() { ProfileVersion = version };
    }

    public static AbortFileUploadsResponse Abort(Call call, AbortFileUploadsRequest request)
    {
        var (_, version) = BeginChange(call, request.Entity, request.ProfileVersion);
        request.FileNames.ForEach(name => CloseUpload(call, name));
        return new() { ProfileVersion = version };
    }

    public static DeleteFilesResponse Delete(Call call, DeleteFilesRequest request)
    {
        var (owner, version) = BeginChange(call, request.Entity, request.ProfileVersion);
        request.FileNames.ForEach(name => call.Sql.Run($"DELETE FROM files WHERE account = {owner} AND name = {name}"));
        return new() { ProfileVersion = version };
    }

    public static byte[] Download(Call call, string address)
    {
        var link = Follow(call, address, toUpload: false);
        return call.Sql.Bytes($"SELECT content FROM files WHERE account = {link.Account} AND name = {link.Name}")
            ?? throw new Refusal(PlayFabErrorCode.FileNotFound, "The file has been deleted.");
    }

    public static EmptyResult Upload(Call call, string address, byte[] content)
    {
        var link = Follow(call, address, toUpload: true);
        var others = call.Sql.Number(
            $"""
            SELECT coalesce(sum(bytes), 0) FROM (
                SELECT length(content) AS bytes FROM files WHERE account = {link.Account}
                UNION ALL SELECT length(content) FROM uploads WHERE account = {link.Account} AND name != {link.Name})
            """
        );
        if (others + content.Length > MostBytes)
        {
            throw Refusal.Invalid($"An entity's files have {MostBytes} bytes at most, all together.");
        }

        return
            call.Sql.Run(
                $"UPDATE uploads SET content = {content} WHERE account = {link.Account} AND name = {link.Name} AND version = {link.Upload}"
            ) == 1
            ? new()
            : throw NoUpload();
    }

    private static (long Owner, int Version) BeginChange(Call call, EntityKey? entity, int? expectedVersion)
    {
        var owner = call.Accounts.RequireCaller(entity?.Id);
        return (owner.Key, owner.Objects.Version.Raise(expectedVersion));
    }

    private static void CloseUpload(Call call, string name) =>
        call.Sql.Run($"DELETE FROM uploads WHERE account = {call.Player.Key} AND name = {name}");

    private static string Address(Call call, string name, int? upload) =>
        $"{call.Origin.Services}files?link={call.FileLinks.Write(new(call.Player.Key, name, upload, call.Now + LinkLifetime))}";

    private static FileLink Follow(Call call, string address, bool toUpload) =>
        call.FileLinks.Read(address) is { } link && link.Expires > call.Now && link.Upload.HasValue == toUpload
            ? link
            : throw Refusal.Forbidden("This address does not allow that, or no longer.");

    private static Refusal NoUpload() =>
        new(PlayFabErrorCode.NoEntityFileOperationPending, "No such upload is open, or nothing was sent.");
}

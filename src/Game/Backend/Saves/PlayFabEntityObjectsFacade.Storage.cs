/*
 * Reads and writes an entity's objects and files on the PlayFab backend. Reads go out at once,
 * while the writes and deletions of both kinds queue behind each other through InTurn, whose tail
 * is _lastWrite. Each write first asks for the current profile version and sends it along, so the
 * backend can refuse it if the profile has changed in between. Object writes and uploads answer
 * such a refusal with one more attempt; file deletions pass it on to the caller.
 */
using System.Text;
using Backend;
using Backend.DataModels;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.PlayFab;

public sealed partial class PlayFabEntityObjectsFacade
{
    /// <summary>
    /// The tail of the queue: the write that InTurn accepted last, finished or not. It begins as
    /// completed, so the first write waits for nothing.
    /// </summary>
    private Task _lastWrite = Task.CompletedTask;

    /// <summary>
    /// Asks for the values as JSON text instead of parsed objects. A missing value becomes an empty
    /// text, which SaveModelReader answers with the defaults.
    /// </summary>
    public async Task<Dictionary<string, string>> GetEntityObjects(CommonEntityKey entity) =>
        (await GetObjects(entity, escaped: true)).Objects.ToDictionary(
            entry => entry.Key,
            entry => entry.Value.EscapedDataObject ?? ""
        );

    /// <summary>The texts of the named files, or of all but those that were kept aside.</summary>
    public async Task<Dictionary<string, string>> GetEntityFiles(CommonEntityKey entity, string[]? filter = null)
    {
        // A given filter decides alone, so a file kept aside can still be read by its full name.
        var downloads = (await GetFiles(entity))
            .Metadata.Where(file =>
                filter?.Contains(file.Key) ?? !file.Key.EndsWith(DamagedSuffix, StringComparison.Ordinal)
            )
            .Select(async file => (file.Key, await WebRequestUtils.Get(_popups, file.Value.DownloadUrl)));
        // The query is lazy: the downloads start here and run side by side, and one that fails
        // fails the whole read.
        return (await Task.WhenAll(downloads)).ToDictionary();
    }

    /// <summary>Writes and deletes objects in one call, which fails if somebody else writes at the same moment twice.</summary>
    public Task SetEntityObjects(CommonEntityKey entity, IReadOnlyList<SetDataCommand> commands) =>
        commands.Count == 0 ? Task.CompletedTask : InTurn(() => WriteEntityObjects(entity, commands));

    /// <summary>Carries out the commands on the entity's files: first all uploads, then all deletions.</summary>
    public Task SetEntityFiles(CommonEntityKey entity, IReadOnlyList<SetDataCommand> commands) =>
        commands.Count == 0
            ? Task.CompletedTask
            : InTurn(async () =>
            {
                // A null DeleteObject counts as a write. A lookup yields an empty group for an
                // absent key, so either list may be empty.
                var byDeletion = commands.ToLookup(command => command.DeleteObject == true);
                await UploadEntityFiles(entity, [.. byDeletion[false]], isRetry: false);
                await DeleteEntityFiles(entity, [.. byDeletion[true].Select(command => command.ObjectName)]);
            });

    /// <summary>Deletes every object and file of the signed-in player, and saves nothing more until the next load.</summary>
    public async Task ClearLocalPlayerEntityObjects()
    {
        var entity = (await _authFacade.EnsureAuthenticated()).Entity.Convert();
        StopSaving();
        // A push already under way could otherwise write a model again after the lists below were
        // read. Its failure does not matter here.
        await (_pushDirtyObjectsAsyncPoll.OngoingTask ?? Task.CompletedTask).ConfigureAwait(Regardless);
        // The names come from the backend, not from the configs, so objects with unknown keys go
        // too.
        await SetEntityObjects(entity, [.. (await GetObjects(entity)).Objects.Keys.Select(SetDataCommand.Delete)]);
        await SetEntityFiles(entity, [.. (await GetFiles(entity)).Metadata.Keys.Select(SetDataCommand.Delete)]);
    }

    /// <summary>Waits for a task whose failure is its own caller's concern.</summary>
    private const ConfigureAwaitOptions Regardless =
        ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing;

    /// <summary>Objects and files share one version, so two of our own writes at once would refuse each other.</summary>
    private Task InTurn(Func<Task> write)
    {
        // With writes A, B and C, B waits for A and C for B. If A fails, B still runs, and A's
        // error reaches only A's caller. A write must not wait for another InTurn, which could
        // queue behind it and never start.
        return _lastWrite = After(_lastWrite);

        async Task After(Task previous)
        {
            await previous.ConfigureAwait(Regardless);
            await write();
        }
    }

    private async Task WriteEntityObjects(
        CommonEntityKey entity,
        IReadOnlyList<SetDataCommand> commands,
        bool isRetry = false
    )
    {
        // Read anew on each attempt: if 7 was read and a service has moved the profile to 8, the
        // write is refused, and the retry reads 8.
        var version = (await GetObjects(entity)).ProfileVersion;
        try
        {
            await _authFacade.WrapAPICall<SetObjectsRequest, SetObjectsResponse>(
                PlayFabDataAPI.SetObjects,
                new()
                {
                    Entity = entity,
                    ExpectedProfileVersion = version,
                    Objects = [.. commands.Select(command => command.ToSetObject())],
                },
                isRetry ? LogLevel.Error : LogLevel.Warning
            );
        }
        catch (PlayFabErrorException refusal)
            when (!isRetry && refusal.Error.Error == PlayFabErrorCode.EntityProfileVersionMismatch)
        {
            // The services write too, as when the player's level rises.
            await WriteEntityObjects(entity, commands, isRetry: true);
        }
    }

    /// <summary>
    /// Uploads in three steps: announce the names, send the bytes, finalize. A failure in any of
    /// them aborts the upload before it is retried or thrown on.
    /// </summary>
    private async Task UploadEntityFiles(CommonEntityKey entity, List<SetDataCommand> commands, bool isRetry)
    {
        if (commands.Count == 0)
        {
            return;
        }

        // A name given twice throws here, before anything is sent.
        var texts = commands.ToDictionary(command => command.ObjectName, command => command.EscapedDataObject ?? "");
        List<string> names = [.. texts.Keys];
        var version = (await GetFiles(entity)).ProfileVersion;
        try
        {
            var uploads = await _authFacade.WrapAPICall<InitiateFileUploadsRequest, InitiateFileUploadsResponse>(
                PlayFabDataAPI.InitiateFileUploads,
                new()
                {
                    Entity = entity,
                    FileNames = names,
                    ProfileVersion = version,
                },
                // An upload that the end of the last run cut off is no error: it is aborted below.
                isRetry ? LogLevel.Error : LogLevel.Warning
            );
            // Announcing returns a version of its own, and finalizing has to send that one.
            version = uploads.ProfileVersion;
            await Task.WhenAll(
                uploads.UploadDetails.Select(upload =>
                    WebRequestUtils.Put(_popups, upload.UploadUrl, Encoding.UTF8.GetBytes(texts[upload.FileName]))
                )
            );
            await _authFacade.WrapAPICall<FinalizeFileUploadsRequest, FinalizeFileUploadsResponse>(
                PlayFabDataAPI.FinalizeFileUploads,
                new()
                {
                    Entity = entity,
                    FileNames = names,
                    ProfileVersion = version,
                },
                isRetry ? LogLevel.Error : LogLevel.Warning
            );
        }
        catch (Exception failure)
        {
            // Also runs when the announcement itself was refused, since an earlier upload of these
            // names may still be pending. The version is fetched again because the failure may
            // have come at any step.
            await _authFacade.WrapAPICall<AbortFileUploadsRequest, AbortFileUploadsResponse>(
                PlayFabDataAPI.AbortFileUploads,
                new()
                {
                    Entity = entity,
                    FileNames = names,
                    ProfileVersion = (await GetFiles(entity)).ProfileVersion,
                }
            );

            // The services write too, as when the player's level rises.
            if (
                isRetry
                || failure
                    is not PlayFabErrorException
                    {
                        Error.Error: PlayFabErrorCode.EntityFileOperationPending
                            or PlayFabErrorCode.EntityProfileVersionMismatch
                    }
            )
            {
                // Reached by a second refusal, or by another kind of failure such as a broken
                // transfer.
                throw;
            }

            _logger.LogWarning("Somebody else has written meanwhile. The upload has been aborted, retrying...");
            // Calls itself directly, not through SetEntityFiles, because it still holds its turn
            // in the queue.
            await UploadEntityFiles(entity, commands, isRetry: true);
        }
    }

    private async Task DeleteEntityFiles(CommonEntityKey entity, List<string> names)
    {
        if (names.Count > 0)
        {
            await _authFacade.WrapAPICall<DeleteFilesRequest, DeleteFilesResponse>(
                PlayFabDataAPI.DeleteFiles,
                new()
                {
                    Entity = entity,
                    FileNames = names,
                    ProfileVersion = (await GetFiles(entity)).ProfileVersion,
                }
            );
        }
    }

    private Task<GetObjectsResponse> GetObjects(CommonEntityKey entity, bool? escaped = null) =>
        _authFacade.WrapAPICall<GetObjectsRequest, GetObjectsResponse>(
            PlayFabDataAPI.GetObjects,
            new() { Entity = entity, EscapeObject = escaped }
        );

    private Task<GetFilesResponse> GetFiles(CommonEntityKey entity) =>
        _authFacade.WrapAPICall<GetFilesRequest, GetFilesResponse>(PlayFabDataAPI.GetFiles, new() { Entity = entity });
}

/*
 * Compares the version string from freshly loaded title data with the one in this build's asset.
 * Equal strings let the caller go on; otherwise a popup comes first and then an exception, which
 * in LoadTitle.LoadData keeps the title and catalogue data from being loaded.
 */
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.App;

public sealed class VersionMismatchException(string? remoteVersion, string localVersion)
    : Exception($"LocalVersion: {localVersion}, RemoteVersion: {remoteVersion}")
{
    public string? RemoteVersion { get; } = remoteVersion;
    public string LocalVersion { get; } = localVersion;
}

/// <summary>Lets a state load only while the backend serves exactly this build.</summary>
public sealed class VersionChecker(
    PlayFabDataFacade dataFacade,
    IRequestPlayFabData requester,
    VersionTitleData served,
    VersionAsset versionAsset,
    AsyncPopupUtils popups
)
{
    public async Task CheckVersion(TaskProgress progress)
    {
        await dataFacade.LoadData(requester, [served]);
        progress.ReportComplete();
        // The whole strings must match, case included: "1.2.0" against "1.2.1" fails just as an
        // older major version would.
        if (served.FullVersionString == versionAsset.FullVersionString)
        {
            return;
        }

        var mismatch = new VersionMismatchException(served.FullVersionString, versionAsset.FullVersionString);
        await popups.ShowVersionMismatchPopup(mismatch.Message);
        // Thrown only once the popup's task has ended.
        throw mismatch;
    }
}

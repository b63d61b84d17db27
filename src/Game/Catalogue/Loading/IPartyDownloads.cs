namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>What preloading asks of the party, and tells it.</summary>
public interface IPartyDownloads
{
    /// <summary>The queue that whoever leads has chosen, beginning with the present one; null while there is none.</summary>
    IObservable<string?> LeaderMatchmakingQueue { get; }

    /// <summary>The download of that queue while it runs, for the party's view.</summary>
    BundleDownloadModel? DownloadModel { set; }

    void SetLocalPlayerIsDownloaded(bool isDownloaded);
}

/*
 * Shows download failures in one notification at a time and restarts the download when it is
 * closed. PerformError raises a flag, and HideCallback, which it hands to the notification, lowers
 * it again. The flag lives in a facility of the current application, not in a component.
 */
using Engine.Scenes;
using Legacy.Online;
using Legacy.Texts;
using Legacy.Ui;

namespace Legacy.Streaming;

/// <summary>The one popup in which every failure of the download ends. Whoever closes it tries again.</summary>
public sealed class AssetBundlesDownloaderError : Component
{
    public const string NotificationOneButtonRed = "Notification - One Button - Red";
    public const string StrPrelobbyBadConnection = "Prelobby_BadConnection";
    public const string ErrorSyncTitle = "Error_Sync_Title";
    public const string ErrorSyncMessage = "Error_Sync_Message";

    /// <summary>While it is, further errors are dropped.</summary>
    public static bool m_IsErrorShown
    {
        get => Shown.Current.Is;
        private set => Shown.Current.Is = value;
    }

    public static void PerformError(string? inMessage, string? inTitle = null, string? inTemplate = null)
    {
        if (m_IsErrorShown)
        {
            return;
        }

        m_IsErrorShown = true;
        LoadingScreen.ActivateCamera();
        Notification.Show(
            string.IsNullOrEmpty(inTemplate) ? NotificationOneButtonRed : inTemplate,
            string.IsNullOrEmpty(inTitle) ? TextBase.GetRaw(ErrorSyncTitle) : inTitle,
            string.IsNullOrEmpty(inMessage) ? TextBase.GetRaw(ErrorSyncMessage) : inMessage,
            HideCallback
        );
    }

    private static void HideCallback()
    {
        // Lowered before the restart: a download that fails at once calls PerformError again, and
        // with the flag still up that error would be dropped and no popup would be left to try
        // again from.
        m_IsErrorShown = false;
        AssetBundlesDownloader.Instance?.StartDownloadAndCache();
    }

    private sealed class Shown
    {
        public bool Is;

        public static Shown Current => Engine.Application.Current.Facility<Shown>();
    }
}

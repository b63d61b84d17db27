/*
 * Puts the questions that come before a download: first the connection, then the size or the
 * additional content. AskFirst shows a question and waits for its flag, which the accept button
 * sets. Declining leaves the flag unset and brings the same question back after a pause. Nothing
 * here clears the flags, so what was agreed to once is not asked again by this component.
 */
using Engine;
using Engine.Async;
using Engine.Device;
using Engine.Ui;
using Legacy.Online;
using Legacy.Texts;
using Legacy.Ui;
using static Legacy.Streaming.AssetBundlesList;

namespace Legacy.Streaming;

/// <summary>What is fetched first, and what a player may be asked before.</summary>
public sealed partial class AssetBundlesDownloader
{
    public const string NotificationTwoButtonsBlue = "Notification - Two Buttons Blue";
    public const string NotificationIconTwoButtonsBlue = "Notification - Icon Two Buttons Blue";
    public const string TwoButtonsLeftName = "Button1";
    public const string TwoButtonsRightName = "Button2";

    private const float SecondsToAskAgain = 3;

    /// <summary>
    /// Bundle names, fetched in this order ahead of everything else, since the hints are shown
    /// while the rest downloads.
    /// </summary>
    private static readonly string[] TutorialPictures =
    [
        "textures-ui-menus-tutorial-ui-bg_cornerhold_ph_3.asset",
        "textures-ui-menus-tutorial-ui-hands_gun.asset",
        "textures-ui-menus-tutorial-hand_01.asset",
        "textures-ui-menus-tutorial-hand_02.asset",
        "textures-ui-menus-tutorial-hand_03.asset",
        "textures-ui-menus-tutorial-hand_04.asset",
        "textures-ui-menus-tutorial-ui-bg_heister_tut.asset",
        "textures-ui-menus-tutorial-ui-bg_cop_tut.asset",
        "textures-ui-menus-tutorial-ui-bg_cornerhold_180_a.asset",
        "textures-ui-menus-tutorial-ui-bg_cornerhold_180_b.asset",
        "textures-ui-menus-tutorial-ui-bg_cornerhold_180_c.asset",
        "textures-ui-menus-tutorial-ui-bg_cornerhold_180_d.asset",
        "textures-ui-menus-tutorial-ui-circle.asset",
        "textures-ui-menus-tutorial-group_ui_ammo.asset",
        "textures-ui-menus-tutorial-group_ui_battle_log.asset",
        "textures-ui-menus-tutorial-group_ui_grenade.asset",
        "textures-ui-menus-tutorial-group_ui_health.asset",
        "textures-ui-menus-tutorial-group_ui_objevtives.asset",
        "textures-ui-menus-tutorial-group_ui_reload.asset",
        "textures-ui-menus-tutorial-group_ui_special_ability.asset",
        "textures-ui-menus-tutorial-group_ui_switch.asset",
        "textures-ui-menus-tutorial-group_ui_timer.asset",
    ];

    /// <summary>
    /// Set by a local network or by consent to mobile data.
    /// </summary>
    private bool m_CanContinueDownload;
    /// <summary>
    /// Shared by the size and the additional content, as only one of the two is asked in a pass.
    /// </summary>
    private bool m_CanContinueDownload2;

    /// <summary>Starts the download once the player has agreed to what there is to ask.</summary>
    public void AskAndDownload() => StartRoutine(AskFirst());

    /// <summary>Asks before mobile data is used.</summary>
    public void CheckConnectionType()
    {
        if (m_CanContinueDownload)
        {
            return;
        }

        switch (Application.Device.Reachability)
        {
            case NetworkReachability.None:
                // Also sets m_IsError, which ends the wait in AskFirst; the flag stays unset.
                Fail(TextBase.GetRaw(AssetBundlesDownloaderError.StrPrelobbyBadConnection), null);
                break;
            case NetworkReachability.LocalNetwork:
                m_CanContinueDownload = true;
                break;
            default:
                LoadingScreen.ActivateCamera();
                // Declining calls this whole method again, so the connection is read afresh: a
                // player who has joined a local network meanwhile goes on without a second
                // question.
                Ask(
                    NotificationTwoButtonsBlue,
                    "Notification_MobileData",
                    () => m_CanContinueDownload = true,
                    CheckConnectionType
                );
                break;
        }
    }

    public void CheckAdditionalContent()
    {
        if (!m_CanContinueDownload2)
        {
            Ask(
                NotificationIconTwoButtonsBlue,
                "Notification_AdditionalContent",
                () => m_CanContinueDownload2 = true,
                CheckAdditionalContent,
                exclamationMarkSquareBubbleIcon
            );
        }
    }

    public void CheckSize()
    {
        if (!m_CanContinueDownload2)
        {
            LoadingScreen.ActivateCamera();
            Ask(NotificationTwoButtonsBlue, "Notification_Size", () => m_CanContinueDownload2 = true, CheckSize);
        }
    }

    /// <summary>
    /// Made anew for each run, because the workers empty the queue they are given.
    /// </summary>
    private static Queue<AssetBundleHolder> GetTutorialDownloadQueue() =>
        new(TutorialPictures.Select(name => new AssetBundleHolder { m_Name = name }));

    /// <summary>Who has nothing yet is asked for the size, who has the rest for what is new, who has all for nothing.</summary>
    private IEnumerable<Wait> AskFirst()
    {
        // Clears the error of an earlier attempt, which would otherwise end this one right after
        // the first wait.
        ResetInit();
        CheckConnectionType();
        // On a local network the flag is set already and this passes at once. An error has to end
        // the wait too, since no button would then set the flag.
        yield return Wait.While(() => !m_CanContinueDownload && !m_IsError);
        if (!m_IsError && AssetBundlesListManager.Init())
        {
            yield return Wait.For(StartRoutine(AssetBundlesListManager.LoadBundleList()));
        }

        // Every error is shown already, and whoever closes it starts the download.
        if (m_IsError || AssetBundlesListManager.m_AssetBundlesList is not { } list)
        {
            yield break;
        }

        // Needs the loaded list, so it can't come before the check above.
        var missing = GetDownloadQueue().Count;
        if (missing > 0)
        {
            // With 40 bundles in the list, 40 missing ask for the size and 3 missing for the
            // additional content; with none missing this is skipped.
            Action ask = missing == list.m_AssetBundleHolders.Count ? CheckSize : CheckAdditionalContent;
            ask();
            // Only consent ends this wait; if it was given earlier, the question isn't shown and
            // the wait is over at once.
            yield return Wait.While(() => !m_CanContinueDownload2);
        }

        // Runs with nothing missing as well, because it is the download that reports completion.
        StartDownloadAndCache();
    }

    /// <summary>
    /// The key gives both texts: "Notification_Size" is the title and "Notification_SizeText" the
    /// body. Accepting only sets a flag, and the routine that waits for it does the rest.
    /// </summary>
    private void Ask(string template, string key, Action accept, Action askAgain, Sprite? icon = null) =>
        Notification.Show(
            template,
            TextBase.GetRaw(key),
            TextBase.GetRaw($"{key}Text"),
            null,
            [
                new(TwoButtonsRightName, TextBase.GetRaw("Exit_popup_accept"), accept),
                new(TwoButtonsLeftName, TextBase.GetRaw("Exit_popup_cancel"), () => StartRoutine(AskAgain(askAgain))),
            ],
            icon
        );

    /// <summary>
    /// AskFirst keeps waiting during the pause, as its flag is still unset.
    /// </summary>
    private static IEnumerable<Wait> AskAgain(Action question)
    {
        yield return Wait.Seconds(SecondsToAskAgain);
        question();
    }
}

using System.Reactive.Disposables;
using Engine.Device;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Stays until the device is on a local network, and offers mobile data while only that is to be had.</summary>
public sealed class AsyncWaitForInternetPopup : AsyncWaitForTaskPopup
{
    public const int Connected = 0;

    /// <summary>The output when the player goes on with mobile data, or when another such popup is up already.</summary>
    public const int UseMobileData = 1;

    [Inject]
    private UITemplates _uiTemplates = null!;

    private SmartButton? _useMobileDataButton;
    private NetworkReachability? _shown;

    protected override void OnConfigure(Input input)
    {
        var place = Application.Facility<OnlyPlace>();
        if (place.IsTaken)
        {
            Application.Log.Info("AsyncWaitForInternetPopup is already active, skipping");
            Finish(UseMobileData);
            return;
        }

        place.IsTaken = true;
        Subscriptions.Add(Disposable.Create(() => place.IsTaken = false));
        ShowTexts(input);
        _asyncPresenter.SetState(AsyncPresenter.State.InProgress);
        _useMobileDataButton = AddButton(
            _uiTemplates.ConfirmButtonTemplate,
            "WAITING_FOR_INTERNET_BUTTON_USE_MOBILE",
            () => Close(UseMobileData)
        );
        Update();
    }

    protected override void Update()
    {
        var reachability = DebugInternetReachability.NetworkReachability;
        if (_useMobileDataButton is null || reachability == _shown)
        {
            return;
        }

        _shown = reachability;
        if (reachability == NetworkReachability.LocalNetwork)
        {
            Finish(Connected);
            return;
        }

        var isMobile = reachability == NetworkReachability.Carrier;
        _description?.SetLocalisationKey(
            isMobile ? "WAITING_FOR_INTERNET_MOBILE_DESCRIPTION" : "WAITING_FOR_INTERNET_DESCRIPTION"
        );
        _buttonParent.IsActive = isMobile;
    }

    /// <summary>All scopes of an application share one such popup.</summary>
    private sealed class OnlyPlace
    {
        public bool IsTaken { get; set; }
    }
}

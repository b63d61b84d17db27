using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>A condition that something of value waits for, and the button by which the player meets it.</summary>
public abstract class RewardTrigger : Component, IPostInject
{
    protected readonly ReactiveProperty<bool> _trigger = new(false);

    public IReadOnlyReactiveProperty<bool> Trigger => _trigger;

    public void PostInject() => SetupTrigger();

    public abstract IDisposable SetupButton(AsyncButton button);

    protected abstract void SetupTrigger();
}

/// <summary>Met by whoever has signed in to an outside service. It is there only where the game knows that service.</summary>
public sealed class LoginRewardTrigger : RewardTrigger
{
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(0.2);

    [Serialized]
    internal LoginFacade.LoginSource _loginSource;

    [Inject]
    private LoginFacade _loginFacade = null!;

    private bool _buttonClicked;

    public override IDisposable SetupButton(AsyncButton button) => button.BindClick(OnClick);

    protected override void SetupTrigger()
    {
        SceneObject.IsActive = _loginFacade.IsAvailable(_loginSource);
        _loginFacade.GetLoginResult(_loginSource).Success.Subscribe(isIn => _trigger.Value = isIn).AddTo(SceneObject);
    }

    private Task OnClick()
    {
        if (_buttonClicked || _trigger.Value)
        {
            return Task.CompletedTask;
        }

        _buttonClicked = true;
        Reopen().Forget();
        return _loginFacade.Login(_loginSource);
    }

    /// <summary>A second click within a moment is meant for the first page that opens in the browser.</summary>
    private async Task Reopen()
    {
        await Frame.DelayUnscaled(Pause, DestroyToken);
        _buttonClicked = false;
    }
}

/// <summary>The button that is there until its trigger is met, and what then takes its place.</summary>
public sealed class RewardTriggerButton : Component, IPostInject
{
    [Serialized]
    internal RewardTrigger _rewardTrigger = null!;

    [AutoGet]
    internal AsyncButton _asyncButton = null!;

    [Serialized]
    internal SceneObject _onTrigger = null!;

    public void PostInject()
    {
        _rewardTrigger.Trigger.Subscribe(SetButtonState).AddTo(SceneObject);
        _rewardTrigger.SetupButton(_asyncButton).AddTo(SceneObject);
    }

    private void SetButtonState(bool isMet)
    {
        SceneObject.IsActive = !isMet;
        _onTrigger.IsActive = isMet;
    }
}

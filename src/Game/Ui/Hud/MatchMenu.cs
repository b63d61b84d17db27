using System.Reactive;
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Input;
using Engine.Net;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The screen behind Escape: a page to resume or leave, a page of settings, and the editor of the HUD.</summary>
public sealed class MatchMenu : UiComponent
{
    [Serialized]
    internal SceneObject _frontPage = null!;

    [Serialized]
    internal SceneObject _settingsPage = null!;

    [Serialized]
    internal SmartButton _resumeButton = null!;

    [Serialized]
    internal SmartButton _resumeHint = null!;

    [Serialized]
    internal SmartButton _settingsButton = null!;

    [Serialized]
    internal SmartButton _layoutButton = null!;

    [Serialized]
    internal HUDCustomizer _hudCustomizer = null!;

    [Serialized]
    internal SmartButton _backButton = null!;

    [Serialized]
    internal LocaliseText _note = null!;

    [Inject]
    private NetworkRunner _runner = null!;

    private bool _saysPaused;

    public IObservable<Unit> Resumed => _resumeButton.OnClickAsObservable().Merge(_resumeHint.OnClickAsObservable());

    public bool IsOpen
    {
        get => SceneObject.IsActive;
        set
        {
            ShowSettings(false);
            _hudCustomizer.EditMode = false;
            TellWhetherPaused();
            SceneObject.IsActive = value;
            if (value)
            {
                // Else a gamepad's first press would only find the button.
                Ui.Focus.Selected = _resumeButton.Button;
            }
        }
    }

    /// <summary>Whether this frame's press belongs to a dialog, to a key being rebound, or to the way back.</summary>
    public bool IsKeyTaken =>
        Ui.Focus is not { TopModal: null, TakesKeys: true } || (IsOpen && Application.Input.WasPressed(Key.Escape));

    protected override void Awake()
    {
        _settingsButton.OnClickAsObservable().Subscribe(_ => ShowSettings(true)).AddTo(this);
        _layoutButton.OnClickAsObservable().Subscribe(_ => _hudCustomizer.EditMode = true).AddTo(this);
        _backButton.OnClickAsObservable().Subscribe(_ => ShowSettings(false)).AddTo(this);

        // Whoever goes back finds the focus where he left it.
        _backButton.OnClickAsObservable().Subscribe(_ => _settingsButton.Button.Select()).AddTo(this);
        _hudCustomizer.Left += _layoutButton.Button.Select;
    }

    /// <summary>The match goes on as soon as somebody joins.</summary>
    protected override void Update()
    {
        if (_saysPaused != _runner.IsAlone)
        {
            TellWhetherPaused();
        }
    }

    private void TellWhetherPaused()
    {
        _saysPaused = _runner.IsAlone;
        _note.SetLocalisationKey(_saysPaused ? "MATCH_MENU_PAUSED" : "MATCH_MENU_RUNNING");
    }

    private void ShowSettings(bool isShown) => (_frontPage.IsActive, _settingsPage.IsActive) = (!isShown, isShown);
}

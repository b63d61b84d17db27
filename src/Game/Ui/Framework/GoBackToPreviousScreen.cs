using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Its button, and the back key, lead to the screen that has been remembered, or else to the main menu.</summary>
public sealed class GoBackToPreviousScreen : Component
{
    private const string MainMenu = "MainMenu";

    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Inject]
    private UiGraphRoot _uiGraphRoot = null!;

    private long _lastFrame = -1;

    public void OnBackButton()
    {
        // The back key may click the button as well.
        if (_lastFrame == Clock.FrameCount)
        {
            return;
        }

        _lastFrame = Clock.FrameCount;
        if (_uiGraphRoot.PreviousProgressionNode is { } previous)
        {
            _uiGraphRoot.PreviousProgressionNode = null;
            _uiGraphRoot.SafeGoToNode(previous);
        }
        else
        {
            _uiGraphRoot.SafeGoToNode(MainMenu);
        }
    }

    protected override void Start() => _smartButton.OnClickAsObservable().Subscribe(_ => OnBackButton()).AddTo(this);

    protected override void Update()
    {
        if (Application.Ui.Focus.WasBackPressed)
        {
            OnBackButton();
        }
    }
}

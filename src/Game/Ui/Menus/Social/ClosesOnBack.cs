using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Closes what lies over a screen at the back key or a press beside it, neither of which reaches that screen.</summary>
public sealed class ClosesOnBack : Component
{
    [AutoGet]
    internal UiView _view = null!;

    [AutoGet]
    internal Modal _modal = null!;

    protected override void Awake()
    {
        _modal.BackPressed += Close;
        _modal.PressedOutside += Close;
    }

    private void Close()
    {
        Application.UiSounds.Play(UiSound.Back);
        _view.Hide();
    }
}

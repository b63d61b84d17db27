/*
 * Wraps a SmartButton as the header of a tab: clicks go out as an observable, and whoever drives
 * the tabs calls back to set the selected or unselected look.
 */
using System.Reactive;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The header of one tab.</summary>
public sealed class TabButton : Component
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Serialized]
    internal SceneObject? _highlight;

    [Serialized]
    internal CanvasGroup? _canvasGroup;

    [Serialized]
    internal float _disabledAlpha;

    public SmartButton SmartButton => _smartButton;

    public IObservable<Unit> OnClickAsObservable() => _smartButton.OnClickAsObservable();

    /// <summary>Opens the tab as a click would, but without the sound.</summary>
    public void Select() => _smartButton.Button.Click();

    public void SetHighlightState(bool isSelected)
    {
        // Highlight and canvas group are each optional, and one that is missing is skipped.
        _highlight.OrNull()?.IsActive = isSelected;
        _canvasGroup.OrNull()?.Alpha = isSelected ? 1 : _disabledAlpha;
    }
}

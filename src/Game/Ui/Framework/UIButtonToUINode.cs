/*
 * Subscribes to its button once, in Start, and passes the serialized node name to the menu graph
 * on each click.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Its button leads to one node of the menus.</summary>
public sealed class UIButtonToUINode : Component
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Serialized]
    internal string targetNode = "";

    [Inject]
    private UiGraphRoot _uiGraphRoot = null!;

    /// <summary>
    /// The lambda reads targetNode at the click, so a later change of it takes effect.
    /// </summary>
    protected override void Start() =>
        _smartButton.OnClickAsObservable().Subscribe(_ => _uiGraphRoot.SafeGoToNode(targetNode)).AddTo(this);
}

using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Lets a part of a screen that knows no services move the menus.</summary>
public sealed class AccessUiGraphRoot : Component
{
    [Inject]
    private UiGraphRoot _uiGraphRoot = null!;

    public void SafeGoToNode(string name) => _uiGraphRoot.SafeGoToNode(name);
}

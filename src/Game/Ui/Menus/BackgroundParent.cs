using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Marks the rectangle, behind all views, that backgrounds fill.</summary>
public sealed class BackgroundParent : Component
{
    [Inject]
    private void Inject(Locator<BackgroundParent> locator) => locator.SetInstance(this);
}

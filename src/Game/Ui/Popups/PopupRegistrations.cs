using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

public static class PopupRegistrations
{
    /// <summary>Gives a scope, and each below it, a manager and standard dialogs that inject from that scope and end with it.</summary>
    public static void RegisterPopups(this ScopeBuilder builder)
    {
        builder.Register<AsyncPopupManager>(Lifetime.PerScope);
        builder.Register<AsyncPopupUtils>(Lifetime.PerScope).AsSelfAndInterfaces();
        builder.Register<MenuPopups>(Lifetime.PerScope);
    }

    /// <summary>Puts up the canvas for all popups, under the name by which they look for it.</summary>
    public static void RegisterPopupCanvas(this ScopeBuilder builder, Canvas template, Transform? parent)
    {
        builder.RegisterTemplate(template, parent);
        builder.RegisterBuildCallback(scope => scope.Resolve<Canvas>().SceneObject.Name = template.Name);
    }
}

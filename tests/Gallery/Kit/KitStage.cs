using Content.Ui;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Gallery.Kit;

/// <summary>Puts screens of the widget kit on the stage, in the language that the gallery was started in.</summary>
internal static class KitStage
{
    /// <summary>A scope that can localise and show popups, with whatever else a screen needs.</summary>
    public static Scope Services(this Stage stage, Action<ScopeBuilder>? register = null)
    {
        var language = stage.Application.Ui.Language = stage.Application.Device.ForcedLanguage ?? "en";
        return PopupScope.Build(language, register);
    }

    /// <summary>Builds on a new canvas over a night sky, then wakes and injects it.</summary>
    public static SceneObject ShowScreen(this Stage stage, Action<SceneObject> build, Scope? services = null)
    {
        services ??= stage.Services();
        var root = Canvas.Create("Screen").SceneObject;
        root.Plate("Night", new Shape { Fill = Brush.Vertical(Color.Hex(0x1B2C44), UiColors.Night) });
        build(root);
        root.Ensure<SmartInjectionRoot>();
        root.FinishEditing();
        services.InjectAll(stage.Add(root).Require<SmartInjectionRoot>());
        return root;
    }

    /// <summary>Makes a loose widget fit for a pool.</summary>
    public static T AsTemplate<T>(this T widget)
        where T : Component
    {
        widget.Detached().SceneObject.Ensure<SmartInjectionRoot>().SceneObject.FinishEditing();
        return widget;
    }
}

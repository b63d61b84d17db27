using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>Where the player picks what he throws.</summary>
[Package("MainMenus")]
internal static class ThrowableScreen
{
    public static Entry<UiView> Screen { get; } = ItemScreen.Of("Throwable", GearKinds.Throwable);
}

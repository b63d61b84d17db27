using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>Where the player picks his sidearm.</summary>
[Package("MainMenus")]
internal static class SecondaryScreen
{
    public static Entry<UiView> Screen { get; } = ItemScreen.Of("Secondary", GearKinds.Secondary);
}

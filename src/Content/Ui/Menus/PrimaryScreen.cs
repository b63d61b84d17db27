using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>Where the player picks his primary firearm.</summary>
[Package("MainMenus")]
internal static class PrimaryScreen
{
    public static Entry<UiView> Screen { get; } = ItemScreen.Of("Primary", GearKinds.Primary);
}

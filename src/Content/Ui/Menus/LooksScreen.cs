using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>The wardrobe of the equipped heister.</summary>
[Package("MainMenus")]
internal static class LooksScreen
{
    public static Entry<UiView> Screen { get; } = ItemScreen.Of("Looks", GearKinds.Looks);
}

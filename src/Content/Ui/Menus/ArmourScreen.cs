using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>Where the player picks his vest.</summary>
[Package("MainMenus")]
internal static class ArmourScreen
{
    public static Entry<UiView> Screen { get; } = ItemScreen.Of("Armour", GearKinds.Armour);
}

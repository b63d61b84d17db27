using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>Where the player picks whom he plays.</summary>
[Package("MainMenus")]
internal static class HeisterScreen
{
    public static Entry<UiView> Screen { get; } = ItemScreen.Of("Heister", GearKinds.Heister);
}

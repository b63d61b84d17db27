/*
 * Holds the reference to the BankTour that serves as the menu's backdrop.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Showcase;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalAssetReferences
{
    [Serialized]
    internal AssetReference<BankTour> _menuBackdrop = null!;

    public AssetReference<BankTour> MenuBackdrop => _menuBackdrop;
}

using Engine.Ui;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Ui;

internal static class FittingIcons
{
    public static IReadOnlyDictionary<AttachmentCategory, Sprite> All { get; } =
        new Dictionary<AttachmentCategory, Sprite>
        {
            [AttachmentCategory.All] = Icons.More,
            [AttachmentCategory.Muzzle] = Icons.Pistol,
            [AttachmentCategory.Barrel] = Icons.Rifle,
            [AttachmentCategory.Magazine] = Icons.Briefcase,
            [AttachmentCategory.Ammo] = Icons.Ammo,
            [AttachmentCategory.Sight] = Icons.Crosshair,
            [AttachmentCategory.Gadget] = Icons.Bolt,
            [AttachmentCategory.Grip] = Icons.Sliders,
            [AttachmentCategory.Stock] = Icons.Wrench,
        };
}

/*
 * Subscribes to the model's icon while bound: each new icon becomes the image's sprite, and null
 * also disables the image, so that an empty slot draws nothing.
 */
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The icon of the firearm in one slot.</summary>
public sealed class WeaponPresenter : ComponentPresenter<CharacterRenderRoot.FirearmRenderModel>
{
    [AutoGet]
    internal Image _weaponImage = null!;

    public override IEnumerable<IDisposable> BindInternal(CharacterRenderRoot.FirearmRenderModel model) =>
        [model.FirearmIcon.Subscribe(icon => (_weaponImage.Sprite, _weaponImage.Enabled) = (icon, icon is not null))];
}

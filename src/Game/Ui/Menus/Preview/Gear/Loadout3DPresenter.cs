using System.Reactive.Disposables;
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A preset as it will be seen: the heister in his clothes, with his first firearm and its fittings.</summary>
public sealed class Loadout3DPresenter : ComponentPresenter<LoadoutModel>
{
    [Serialized]
    internal Attachment3DPresenter _attachment3DPresenter = null!;

    [Serialized]
    internal Character3DPresenter _character3DPresenter = null!;

    [Serialized]
    internal Firearm3DPresenter _firearm3DPresenter = null!;

    [Serialized]
    internal CharacterLoadout3DPresenter _characterLoadout3DPresenter = null!;

    [Serialized]
    internal FirearmLoadout3DPresenter _firearmLoadout3DPresenter = null!;

    [Serialized]
    internal MaskLoadout3DPresenter _maskLoadout3DPresenter = null!;

    [Serialized]
    internal SuitLoadout3DPresenter _suitLoadout3DPresenter = null!;

    [Serialized]
    internal GlovesLoadout3DPresenter _glovesLoadout3DPresenter = null!;

    [Serialized]
    internal BagLoadout3DPresenter _bagLoadout3DPresenter = null!;

    public override IEnumerable<IDisposable> BindInternal(LoadoutModel model)
    {
        var firearm = model.PrimaryFirearmLoadout;
        yield return _characterLoadout3DPresenter.Bind(model.CharacterLoadout);
        yield return _maskLoadout3DPresenter.Bind(model.MaskLoadout);
        yield return _suitLoadout3DPresenter.Bind(model.SuitLoadout);
        yield return _glovesLoadout3DPresenter.Bind(model.GloveLoadout);
        yield return _bagLoadout3DPresenter.Bind(model.BagLoadout);
        yield return Presenter<Transform>
            .Create(hand => Arm(hand, firearm), SceneObject)
            .Bind<Transform>(modelObservable: _character3DPresenter.FirearmParent);
        yield return Presenter<FirearmAssets>
            .Create(
                _ => [_attachment3DPresenter.Bind<AttachmentEquipFlags>(modelObservable: firearm.AttachmentEquipFlags)],
                SceneObject
            )
            .Bind<FirearmAssets>(modelObservable: _firearm3DPresenter.FirearmAssets);
    }

    /// <summary>Puts the firearm into a new figure's hand. It comes back before that figure goes.</summary>
    private IEnumerable<IDisposable> Arm(Transform hand, FirearmLoadoutModel firearm)
    {
        var presenter = _firearmLoadout3DPresenter.SceneObject;
        presenter.Transform.SetParentWithLocalIdentity(hand);
        yield return Disposable.Create(() =>
        {
            if (presenter.IsAlive() && SceneObject is { IsDoomed: false })
            {
                presenter.Transform.SetParentWithLocalIdentity(Transform);
            }
        });
        yield return _firearmLoadout3DPresenter.Bind(firearm);
    }
}

using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Mounts the fittings of a preset's slot on its firearm as soon as that stands there.</summary>
public sealed class FirearmSlot3DPresenter : ComponentPresenter<FirearmLoadoutModel>
{
    [AutoGet]
    internal Attachment3DPresenter _attachment3DPresenter = null!;

    [AutoGet]
    internal Firearm3DPresenter _firearm3DPresenter = null!;

    public override IEnumerable<IDisposable> BindInternal(FirearmLoadoutModel model) =>
        [
            Presenter<FirearmAssets>
                .Create(
                    _ =>
                        [
                            _attachment3DPresenter.Bind<AttachmentEquipFlags>(
                                modelObservable: model.AttachmentEquipFlags
                            ),
                        ],
                    SceneObject
                )
                .Bind<FirearmAssets>(modelObservable: _firearm3DPresenter.FirearmAssets),
        ];
}

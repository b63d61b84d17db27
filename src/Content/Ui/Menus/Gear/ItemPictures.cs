using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace Content.Ui;

internal static class ItemPictures
{
    /// <summary>Covers its parent with the picture of the item whose short id the presenters around it are bound to.</summary>
    public static SceneObject ItemPicture(this SceneObject parent)
    {
        var picture = parent.AddRect("Picture").Covering();
        var icon = picture.AddRect("Icon").Add(new Image { Enabled = false, PreserveAspect = true });
        icon.SceneObject.Add<IconAssetPresenter>();
        picture.Add<IconAssetAsyncPresenter>();
        picture.Add<IconAssetLoadingPresenter>();
        return picture;
    }
}

using Content.Baking;
using Content.Looks;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace Content.Ui;

/// <summary>Things in three dimensions within a screen.</summary>
[Package("Boot")]
internal static class Previews
{
    /// <summary>A long lens, which flatters and frames tightly.</summary>
    public static Entry<Camera> Camera { get; } =
        new(() => new SceneObject("Preview camera").Add(new Camera { FieldOfView = 14, Background = Color.Clear }));

    public static Entry<SceneObject> Lighting { get; } = new(StudioLights.Create);

    /// <summary>A picture that the player can turn, with a spinner until its thing is framed. It asks for no size.</summary>
    /// <param name="turn">Degrees: 180 shows the front of what faces +z, 90 its right side.</param>
    /// <param name="isOfItem">Whether an item is bound around it, whose photograph then stands in for the spinner.</param>
    public static RenderToTexture Preview(this SceneObject parent, float turn = 160, bool isOfItem = false)
    {
        var root = parent.AddRect("Preview");
        var image = root.AddRect("Picture").Entering(y: 0).Add(new RawImage { RaycastTarget = true });
        return root.Add(
            new RenderToTexture
            {
                _uiParent = root,
                _rawImage = image,
                _selectedImageOnClick = image.SceneObject.Add<SelectedImageOnClick>(),
                _lightingTemplate = Lighting.Value,
                _defaultYRotation = turn,
                _isRenderedPresenter = root.Add(
                    new BoolActivateSceneObjectPresenter
                    {
                        _trueParent = image.SceneObject,
                        _falseParent = (isOfItem ? root.ItemPicture() : root.Spinner()).Entering(order: 6, y: 0),
                    }
                ),
            }
        );
    }
}

using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>An image that shows a thing in three dimensions. Presenters hand the thing to its rig.</summary>
public sealed class RenderToTexture : Component, IPostInject
{
    [Serialized]
    internal Camera? _cameraOverride;

    [Serialized]
    internal SelectedImageOnClick? _selectedImageOnClick;

    [Serialized]
    internal RawImage _rawImage = null!;

    [Serialized]
    internal SceneObject _uiParent = null!;

    [Serialized]
    internal BoolActivateSceneObjectPresenter? _isRenderedPresenter;

    [Serialized]
    internal float _defaultYRotation;

    [Serialized]
    internal SceneObject _lightingTemplate = null!;

    [Inject]
    private RenderToTextureRigFactory _renderToTextureRigFactory = null!;

    /// <summary>The rig that takes the picture. It is made for whoever asks first once this is injected.</summary>
    public RenderToTextureRig RenderToTextureRig =>
        field ??= _renderToTextureRigFactory.Create(
            new(
                _selectedImageOnClick,
                _uiParent,
                _lightingTemplate,
                _rawImage,
                CameraTemplate: null,
                _defaultYRotation
            ),
            _cameraOverride
        );

    public void PostInject()
    {
        var isRendered = RenderToTextureRig.CurrentState.Select(state => state == RenderToTextureRig.State.Rendering);
        _isRenderedPresenter?.Bind(isRendered.DistinctUntilChanged()).AddTo(this);
    }
}

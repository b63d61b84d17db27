using System.Reactive.Disposables;
using Engine;
using Engine.Async;
using Engine.Input;
using Engine.Mathematics;
using Engine.Reactive;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A turntable with its own camera and lights, whose picture an image shows. It ends with that image.</summary>
public sealed partial class RenderToTextureRig : IDisposable
{
    private const float MaxSpeed = 7;
    private const float MinimumXMovement = 2;

    /// <summary>For which both of these are meant, however many frames are drawn meanwhile.</summary>
    private const float DragStepSeconds = 1 / 60f;
    private const float StickDeadZone = 0.25f;
    private const float StickDegreesPerSecond = 220;
    private const float Ambient = 0.75f;

    private readonly Application _application = Application.Current;
    private readonly CompositeDisposable _compositeDisposable = [];
    private readonly ReactiveProperty<State> _currentState = new();
    private readonly List<Renderer> _renderers = [];
    private readonly Config _config;
    private readonly Transform _rigParent;
    private readonly Transform _rotationParent;
    private readonly Transform _centeringParent;
    private readonly Camera _cameraInstance;
    private RenderTexture? _renderTexture;
    private SceneObject? _rendererParent;
    private CancellationTokenSource? _cancellationTokenSource;
    private float _yRotation;
    private float _dragged;
    private float _sinceDragStep;

    /// <summary>Meanwhile nothing is drawn, since the thing is turned round.</summary>
    private bool _isFraming;

    public RenderToTextureRig(Config config, GridPlacer gridPlacer)
    {
        (_config, _yRotation) = (config, config.DefaultYRotation);
        config.RawImage.Enabled = false;

        var rig = _application.Scenes.Create("RigParent");
        rig.Add(new LightRig { Ambient = Ambient });
        _compositeDisposable.Add(gridPlacer.AllocateGridPosition(rig));
        config.LightingTemplate.Instantiate(rig).Transform.ResetLocal();
        _rigParent = rig.Transform;
        _rotationParent = rig.AddChild("RotationParent").Transform;
        _centeringParent = _rotationParent.SceneObject.AddChild("CenteringParent").Transform;
        _cameraInstance = config.CameraTemplate!.Instantiate(rig);
        _cameraInstance.Transform.ResetLocal();
        _cameraInstance.Enabled = false;

        config.RawImage.RectTransform.Resized += ConfigureRigAsync;
        _compositeDisposable.Add(config.UIParent.OnDisabled.Subscribe(_ => _renderTexture?.Release()));
        _compositeDisposable.Add(Streams.EveryFrame().Subscribe(_ => Update()));
        _compositeDisposable.Add(config.RawImage.SceneObject.DestroyToken.Register(Dispose));
        _compositeDisposable.Add(config.UIParent.DestroyToken.Register(Dispose));
    }

    public enum State
    {
        NotConfigured = 0,
        Configuring = 1,
        Rendering = 2,
        Error = 3,
    }

    public IReadOnlyReactiveProperty<State> CurrentState => _currentState;

    /// <summary>Hides the picture, because another thing is about to be shown.</summary>
    public void MarkDirty() => _currentState.Value = State.NotConfigured;

    /// <summary>The thing is about to go; destroying it is its presenter's business.</summary>
    public void ClearRenderers() => _renderers.Clear();

    /// <summary>
    /// Puts a thing on the turntable and frames it. If the thing is there already and only its parts have changed, its last
    /// picture stays meanwhile.
    /// </summary>
    public void UpdateRenderParent(SceneObject shown)
    {
        var isInSight = shown == _rendererParent && _currentState.Value == State.Rendering;
        _rendererParent = shown;
        _renderers.Clear();
        _renderers.AddRange(
            shown
                .GetAllInChildren<Renderer>()
                .Where(renderer => BoundsUtils.IsValid(renderer) && renderer is not ParticleSystem)
        );
        shown.Transform.SetParentWithLocalIdentity(_centeringParent);
        StartFraming(isInSight ? State.Rendering : State.Configuring);
    }

    /// <summary>Frames the thing anew over the next dozen frames, in place of any pass under way.</summary>
    public void ConfigureRigAsync() => StartFraming(State.Configuring);

    public void Dispose()
    {
        _compositeDisposable.Dispose();
        _cancellationTokenSource?.Cancel();
        DropTexture();
        if (_cameraInstance.IsAlive())
        {
            _cameraInstance.Enabled = false;
            _cameraInstance.SceneObject.Destroy();
        }
    }

    private static Quaternion Turn(float degrees) => Quaternion.Euler(0, degrees);

    private void StartFraming(State meanwhile)
    {
        _cancellationTokenSource?.Cancel();
        if (!_compositeDisposable.IsDisposed)
        {
            _cancellationTokenSource = new CancellationTokenSource();
            (_isFraming, _currentState.Value) = (true, meanwhile);
            RunFramingPass(_cancellationTokenSource.Token).Forget();
        }
    }

    private void Update()
    {
        if (!_cameraInstance.IsAlive())
        {
            Dispose();
            return;
        }

        // A picture that nobody sees is not drawn.
        _cameraInstance.Enabled = _renderTexture is not null && !_isFraming && _config.RawImage.IsActiveAndEnabled;
        if (!_config.UIParent.IsActiveInHierarchy || _isFraming || _currentState.Value != State.Rendering)
        {
            return;
        }

        if (_application.Device.ScreenSize != _framedScreenSize)
        {
            ConfigureRigAsync();
            return;
        }

        var seconds = _application.Clock.DeltaTime;
        _yRotation -= WantedTurn(seconds);
        _rotationParent.LocalRotation = Quaternion.Slerp(
            _rotationParent.LocalRotation,
            Turn(_yRotation),
            Math.Min(1, seconds * MaxSpeed)
        );
    }

    private float WantedTurn(float seconds)
    {
        if (_config.SelectedImageOnClick is not { } image)
        {
            return 0;
        }

        var input = _application.Input;
        if (image.Clicked && input.Touches is [{ Phase: TouchPhase.Moved, Delta.X: var moved }, ..])
        {
            _dragged += moved;
        }

        var stick =
            input.Gamepads is [{ RightStick.X: var tilt }, ..] && Math.Abs(tilt) > StickDeadZone
                ? tilt * StickDegreesPerSecond * seconds
                : 0;
        return TakeDragStep(seconds) + stick;
    }

    private float TakeDragStep(float seconds)
    {
        // What is left of one step counts for the next, or an uneven frame would cost a whole one.
        _sinceDragStep = Math.Min(_sinceDragStep + seconds, 2 * DragStepSeconds);
        if (_sinceDragStep < DragStepSeconds)
        {
            return 0;
        }

        var moved = _dragged;
        (_dragged, _sinceDragStep) = (0, _sinceDragStep - DragStepSeconds);
        return Math.Abs(moved) > MinimumXMovement ? Math.Sign(moved) * MaxSpeed : 0;
    }

    /// <param name="SelectedImageOnClick">Without one, the player cannot turn the thing.</param>
    /// <param name="UIParent">Framing waits until it is active; while it is not, the texture's storage is given back.</param>
    /// <param name="CameraTemplate">The factory fills it in.</param>
    /// <param name="DefaultYRotation">Degrees by which the thing is turned after each framing.</param>
    public readonly record struct Config(
        SelectedImageOnClick? SelectedImageOnClick,
        SceneObject UIParent,
        SceneObject LightingTemplate,
        RawImage RawImage,
        Camera? CameraTemplate,
        float DefaultYRotation
    );
}

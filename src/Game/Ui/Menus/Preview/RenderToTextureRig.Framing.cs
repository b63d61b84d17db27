/*
 * Frames the thing on the turntable so that it fits the camera's view at every sampled angle.
 * StartFraming cancels the pass under way before it starts RunFramingPass, which fits the texture
 * to the image, centres the renderers on the turning axis, sweeps them through a full turn and
 * places the camera from what it measured. Update neither turns the thing nor enables the camera
 * while _isFraming is set, so the poses of the sweep stay unseen. The order matters: the camera's
 * distance depends on the aspect set with the texture and on the centring.
 */
using Engine.Async;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

// Bounds are read only at the end of a frame, when transforms and animations have settled.
public sealed partial class RenderToTextureRig
{
    /// <summary>
    /// Steps of 360 / 7, about 51.4 degrees.
    /// </summary>
    private const int SweepSteps = 7;
    private const float ClipMargin = 0.5f;

    /// <summary>
    /// Screen size at the last texture fit. Update starts a new pass once the device reports
    /// another.
    /// </summary>
    private Vector2 _framedScreenSize;

    private bool HasSomethingToShow =>
        _config.UIParent.IsActiveInHierarchy
        && _rendererParent.OrNull()?.IsActiveInHierarchy == true
        && _renderers.Exists(IsMeasurable);

    /// <summary>
    /// A renderer can be destroyed between two frames and still be listed, so life is checked
    /// before bounds.
    /// </summary>
    private static bool IsMeasurable(Renderer renderer) => renderer.IsAlive() && BoundsUtils.IsValid(renderer);

    /// <summary>
    /// Rounds to the nearer power of two, and up on a tie: 300 gives 256 (44 away against 212), 384
    /// gives 512. Zero or a negative length gives 0, which TryFitTexture rejects.
    /// </summary>
    private static int ClosestPowerOfTwo(float length)
    {
        var pixels = (int)Math.Max(0, length);
        var above = (int)BitOperations.RoundUpToPowerOf2((uint)pixels);
        return pixels - above / 2 < above - pixels ? above / 2 : above;
    }

    private async Task RunFramingPass(CancellationToken cancellation)
    {
        try
        {
            // A thing that is taken away meanwhile leaves nothing measured, and the pass waits for the next.
            do
            {
                // A pass for a thing already in sight starts as Rendering. With nothing to show,
                // that state would no longer be true.
                if (!HasSomethingToShow)
                {
                    _currentState.Value = State.Configuring;
                }

                await Frame.Until(() => HasSomethingToShow, cancellation);
                if (!TryFitTexture())
                {
                    // _isFraming stays set here, so the camera stays off until a later pass
                    // completes. A resize of the image starts one.
                    return;
                }

                _yRotation = _config.DefaultYRotation;
                await Pose(_yRotation, cancellation);
                await CenterRenderers(cancellation);
            } while (!await UpdateCameraPosition(cancellation));

            // The sweep ended at 360 degrees, so the resting angle is restored before the flags
            // let Update draw again.
            _rotationParent.LocalRotation = Turn(_yRotation);
            (_isFraming, _currentState.Value) = (false, State.Rendering);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            // Cancellation is left out above, because a pass that was replaced must not overwrite
            // the state of its successor.
            _currentState.Value = State.Error;
            throw;
        }
    }

    private Task Pose(float degrees, CancellationToken cancellation)
    {
        _rotationParent.LocalRotation = Turn(degrees);
        return Frame.End(cancellation);
    }

    private bool TryFitTexture()
    {
        var image = _config.RawImage;
        var pixels = image.RectTransform.PixelRect.Size;
        var (width, height) = (ClosestPowerOfTwo(pixels.X), ClosestPowerOfTwo(pixels.Y));
        if (width == 0 || height == 0)
        {
            _application.Log.Error(
                $"RenderToTexture RawImage target size resulted in zero rtSize: {image.Name}",
                image
            );
            return false;
        }

        // A missing texture compares as unequal and is created too. One of the right size is kept,
        // and its picture with it.
        if (_renderTexture?.Width != width || _renderTexture.Height != height)
        {
            DropTexture();
            _renderTexture = new RenderTexture(width, height) { Name = $"RT: {_config.UIParent.Name}" };
            (_cameraInstance.Target, image.Texture, image.Enabled) = (_renderTexture, _renderTexture, true);
        }

        // Taken from the image, not from the rounded texture: 300 by 200 pixels gets a 256 by 256
        // texture but an aspect of 1.5, so the picture has its right proportions once stretched
        // over the image.
        _cameraInstance.FixedAspect = pixels.X / pixels.Y;
        _framedScreenSize = _application.Device.ScreenSize;
        return true;
    }

    /// <summary>
    /// Can be called repeatedly, as Dispose may be. The null also tells Update to keep the camera
    /// off.
    /// </summary>
    private void DropTexture()
    {
        _renderTexture?.Release();
        _renderTexture?.Destroy();
        _renderTexture = null;
    }

    private async Task CenterRenderers(CancellationToken cancellation)
    {
        await Pose(0, cancellation);
        var bounds = BoundsUtils.CalculateBounds(_renderers.Where(IsMeasurable));
        // Both positions contain the offset of an earlier pass, so it cancels out. With the axis
        // at x = 100 and the centre at 102, the offset is -2; on a second pass, 98 - 100 gives -2
        // again. Without bounds the whole difference is null and the offset becomes zero.
        _centeringParent.LocalPosition = _centeringParent.Position - bounds?.Center ?? Vector3.Zero;
    }

    /// <summary>Backs the camera off until each renderer fits at every angle. False if there was nothing to measure.</summary>
    private async Task<bool> UpdateCameraPosition(CancellationToken cancellation)
    {
        Dictionary<Renderer, Bounds> swept = [];
        for (var step = -1; step <= SweepSteps; step++)
        {
            // Steps -1 and 0 both pose at 0 degrees, so the sweep takes nine frames.
            await Pose(Math.Max(0, step) * 360f / SweepSteps, cancellation);
            foreach (var renderer in _renderers.Where(IsMeasurable))
            {
                swept[renderer] = swept.GetValueOrDefault(renderer, Bounds.Empty).Including(renderer.Bounds);
            }
        }

        // The thing may have gone during those frames, and Min over an empty sweep would throw.
        if (!HasSomethingToShow)
        {
            return false;
        }

        var z = swept.Values.Min(GetCameraZPos);
        _cameraInstance.Transform.Position = _rigParent.Position with { Z = z };
        _cameraInstance.NearClip = Math.Max(0, swept.Values.Min(bounds => bounds.Min.Z) - z - ClipMargin);

        // Between two of the sampled angles a long thing reaches further than at either.
        _cameraInstance.FarClip = swept.Values.Max(bounds => bounds.Max.Z) - z + ClipMargin;
        return true;
    }

    /// <summary>From where the near face of the bounds, mirrored about the camera's axis, just fits the view.</summary>
    private float GetCameraZPos(Bounds bounds)
    {
        // The larger distance from the axis counts on each side. At a field of view of 90 degrees
        // the slope is 1, so a reach of 3 across and 2 up with an aspect of 2 needs max(2, 1.5) =
        // 2 units before the near face.
        var axis = _rigParent.Position;
        var reach = Vector3.Max(Vector3.Abs(bounds.Min - axis), Vector3.Abs(bounds.Max - axis));
        var slope = MathF.Tan(float.DegreesToRadians(_cameraInstance.FieldOfView / 2));
        return bounds.Min.Z - Math.Max(reach.Y, reach.X / _cameraInstance.Aspect) / slope;
    }
}

/*
 * Moves a window over a grid of pictures by setting the tiling and offset of the chosen textures.
 * Activate, which also runs on every enabling, resets the index and the start time; Update works
 * out the picture from the clock and calls Deactivate when the index wraps. With interpolation on,
 * the shader also gets the next picture and a blend value.
 */
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Effects;

/// <summary>Shows the pictures of one texture one after another, from the upper left, and then switches its renderer off.</summary>
public sealed class UVTextureAnimator : Component
{
    [Serialized]
    internal int Rows = 4;

    [Serialized]
    internal int Columns = 4;

    /// <summary>Pictures in a second.</summary>
    [Serialized]
    internal float Fps = 20;

    /// <summary>Seconds for which the first picture stays.</summary>
    [Serialized]
    internal float StartDelay;

    [Serialized]
    internal bool IsInterpolateFrames = true;

    [Serialized]
    internal BFX_TextureShaderProperties[] TextureNames = [BFX_TextureShaderProperties._MainTex];

    private Renderer currentRenderer = null!;
    private bool canUpdate;
    private int previousIndex;
    private float animationStartTime;
    private float currentInterpolatedTime;

    /// <summary>The textures of a material that may move, by their names in it.</summary>
    public enum BFX_TextureShaderProperties
    {
        _MainTex = 0,
        _DistortTex = 1,
        _Mask = 2,
        _Cutout = 3,
        _CutoutTex = 4,
        _Bump = 5,
        _BumpTex = 6,
        _EmissionTex = 7,
    }

    /// <summary>
    /// The renderer's own switch serves as the state; before Awake has found it, this is false.
    /// </summary>
    public bool IsPlaying => currentRenderer.IsAlive() && currentRenderer.Enabled;

    /// <summary>
    /// The share of the texture that one picture takes: (0.25, 0.25) for 4 by 4.
    /// </summary>
    private Vector2 Size => new(1f / Columns, 1f / Rows);

    /// <summary>Starts anew.</summary>
    public void Activate()
    {
        currentRenderer.Enabled = canUpdate = true;
        previousIndex = 0;
        animationStartTime = Clock.Time + StartDelay;
        Show(Vector2.Zero);
    }

    public void Deactivate() => currentRenderer.Enabled = canUpdate = false;

    protected override void Awake() => currentRenderer = SceneObject.Require<Renderer>();

    protected override void OnEnable() => Activate();

    protected override void Update()
    {
        if (!canUpdate || Clock.Time < animationStartTime)
        {
            return;
        }

        // With 20 pictures a second in a grid of 4 by 4, 0.5 seconds give 10, while 0.82 give 16 %
        // 16 = 0. Falling below the previous index is the sign that the run is over.
        var index = (int)((Clock.Time - animationStartTime) * Fps) % (Rows * Columns);
        if (index < previousIndex)
        {
            Deactivate();
            return;
        }

        if (index != previousIndex)
        {
            (previousIndex, currentInterpolatedTime) = (index, 0);
        }

        Show(OffsetOf(index));
        if (IsInterpolateFrames)
        {
            currentInterpolatedTime += Clock.DeltaTime;
            // The last picture has no next one, so it blends into itself.
            var next = OffsetOf(Math.Min(index + 1, Rows * Columns - 1));
            var properties = currentRenderer.Material.Properties;
            properties.SetVector("_Tex_NextFrame", new(Size, next.X, next.Y));
            // At 20 a second, 0.025 seconds give 0.5.
            properties.SetFloat("InterpolationValue", Math.Min(currentInterpolatedTime * Fps, 1));
        }
    }

    /// <summary>
    /// Offsets count from the bottom, rows from the top: in 4 by 4, index 5 is column 1, row 1, at
    /// (0.25, 0.5).
    /// </summary>
    private Vector2 OffsetOf(int index) => new(Size.X * (index % Columns), 1 - Size.Y - Size.Y * (index / Columns));

    private void Show(Vector2 offset)
    {
        var cell = new Vector4(Size, offset.X, offset.Y);
        foreach (var texture in TextureNames)
        {
            // Other textures use their own name with a suffix, such as _Mask_ST.
            var isMain = texture == BFX_TextureShaderProperties._MainTex;
            currentRenderer.Material.Properties.SetVector(isMain ? Material.TilingName : $"{texture}_ST", cell);
        }
    }
}

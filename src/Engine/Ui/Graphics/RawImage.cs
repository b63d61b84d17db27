using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;

namespace Engine.Ui;

/// <summary>A texture stretched over its rectangle. A render texture is shown live and costs no repainting.</summary>
public sealed class RawImage : Graphic
{
    [field: Serialized]
    public Texture? Texture
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>The part that is shown, as parts of the texture's size from its lower left.</summary>
    [field: Serialized]
    public Rect Crop
    {
        get;
        set => SetLook(ref field, value);
    } = new(0, 0, 1, 1);
}

using Engine.Mathematics;
using Engine.Rendering;
using Engine.Ui;

namespace Engine.Desktop.Painting;

/// <summary>What only the graphics card has, drawn between two layers: a render texture or, without one, glass.</summary>
/// <param name="Outline">Its edge, which for a render texture may be that of a mask.</param>
internal readonly record struct Insert(ShownGraphic Item, Stencil Outline, RenderTexture? Texture, Rect Crop);

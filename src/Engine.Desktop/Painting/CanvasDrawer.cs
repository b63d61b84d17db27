using Engine.Ui;
using Silk.NET.OpenGL;

namespace Engine.Desktop.Painting;

/// <summary>Lays the canvases over the scene: painted layers, with glass and render textures between them.</summary>
internal sealed class CanvasDrawer(Application application, GraphicsContext context) : IFrameDrawer
{
    private readonly LayeredPainting _painting = new();
    private readonly List<LayerTexture> _textures = [];
    private (int Version, int Width, int Height) _painted = (-1, 0, 0);
    private Compositor? _compositor;

    /// <summary>Pixels that the last frame had to paint.</summary>
    public long PaintedPixels { get; private set; }

    public void Draw()
    {
        if (application.FindFacility<UserInterface>() is not { } ui)
        {
            return;
        }

        PaintedPixels = 0;
        if (_painted != (ui.Version, context.Width, context.Height))
        {
            _painted = (ui.Version, context.Width, context.Height);
            PaintedPixels = _painting.Update(ui.DrawList, context.Width, context.Height);
            Upload();
        }

        if (_painting.Layers.Count > 0)
        {
            Composite(_compositor ??= new Compositor(context));
        }
    }

    public void Dispose()
    {
        _textures.ForEach(static texture => texture.Dispose());
        _compositor?.Dispose();
        _painting.Dispose();
    }

    private void Upload()
    {
        for (var i = 0; i < _painting.Layers.Count; i++)
        {
            if (i == _textures.Count)
            {
                _textures.Add(new LayerTexture(context.Gl));
            }

            _textures[i].Upload(_painting.Layers[i]);
        }
    }

    private void Composite(Compositor compositor)
    {
        compositor.Begin();
        compositor.DrawInserts(_painting.SceneGlass);
        for (var i = 0; i < _painting.Layers.Count; i++)
        {
            compositor.DrawLayer(_textures[i].Name, _painting.Layers[i].Covered);
            compositor.DrawInserts(_painting.Layers[i].InsertsAbove);
        }

        context.Gl.Disable(GLEnum.Blend);
    }
}

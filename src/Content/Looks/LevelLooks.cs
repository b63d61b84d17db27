using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Looks;

/// <summary>How the picture of each level is graded. All begin with the night that they share.</summary>
internal static class LevelLooks
{
    /// <summary>That of the menus, behind which the bank of long ago stands.</summary>
    public static PostProcess Menus => PictureLooks.Night();

    /// <summary>Lamplight on old brass.</summary>
    public static PostProcess LanternLoans =>
        PictureLooks.Night().Graded(shadows: new(1.01f, 1, 0.995f), highlights: new(1.04f, 1, 0.92f), saturation: 1.1f);

    /// <summary>Blue marble and cold steel, so that gold is the only warm thing in it.</summary>
    public static PostProcess Marketrow =>
        PictureLooks
            .Night()
            .Graded(shadows: new(0.965f, 0.995f, 1.05f), highlights: new(1.02f, 1, 0.98f), saturation: 1.1f);

    /// <summary>Plum and candlelight.</summary>
    public static PostProcess Cornerhold =>
        PictureLooks
            .Night()
            .Graded(shadows: new(1.02f, 0.97f, 1.015f), highlights: new(1.06f, 1, 0.92f), saturation: 1.08f);

    /// <summary>Verrin's after hours: no candle burns for anybody.</summary>
    public static PostProcess CornerholdClosed =>
        PictureLooks
            .Night()
            .Graded(shadows: new(0.98f, 0.985f, 1.04f), highlights: new(0.94f, 0.98f, 1.06f), saturation: 0.86f);

    /// <summary>Snow, granite and breath in the air.</summary>
    public static PostProcess Granitevault =>
        PictureLooks
            .Night()
            .Graded(shadows: new(0.97f, 1, 1.035f), highlights: new(0.96f, 1, 1.06f), saturation: 0.93f);

    /// <summary>Green water under gaslight.</summary>
    public static PostProcess Lockgate =>
        PictureLooks
            .Night()
            .Graded(shadows: new(0.96f, 1.02f, 1.01f), highlights: new(1.03f, 1.01f, 0.93f), saturation: 1.02f);

    /// <summary>Velvet, neon and a projector.</summary>
    public static PostProcess Orion =>
        PictureLooks
            .Night()
            .Graded(shadows: new(0.98f, 0.98f, 1.05f), highlights: new(1.07f, 0.99f, 0.93f), saturation: 1.16f);

    /// <summary>The look of everything that is seen in this level, unless a camera has one of its own.</summary>
    public static SceneObject WithLook(this SceneObject level, PostProcess look)
    {
        var holder = level.AddChild("Look");
        holder.Add(new LevelCameraInitializer { _postProcess = holder.Add(look) });
        return level;
    }

    private static PostProcess Graded(this PostProcess look, Vector3 shadows, Vector3 highlights, float saturation)
    {
        (look.shadowsR, look.shadowsG, look.shadowsB) = (shadows.X, shadows.Y, shadows.Z);
        (look.highlightsR, look.highlightsG, look.highlightsB) = (highlights.X, highlights.Y, highlights.Z);
        look.saturation = saturation;
        return look;
    }
}

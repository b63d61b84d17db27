using Content.Baking;
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Ui;

[Package("Boot")]
internal static class Previews
{
    public static Entry<Camera> Camera { get; } =
        new(() => new SceneObject("Preview camera").Add(new Camera { FieldOfView = 22 }));
}

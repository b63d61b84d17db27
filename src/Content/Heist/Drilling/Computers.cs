using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Content.Props;
using Content.Sounds;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>Computers that open things, cut things off or give them away, to a crew that has the time.</summary>
internal static class Computers
{
    private static readonly Pose Lid = new(new(0, 0.012f, 0.112f), Quaternion.Euler(18, 0));

    /// <param name="pose">Of a table's top; whoever sits before it looks along its +z.</param>
    /// <param name="seconds">The whole hack's.</param>
    /// <param name="done">Published when the hack is through, and what it is for then happens.</param>
    /// <param name="hold">Seconds for which the button is held to plant the tool, and again to take it away.</param>
    /// <param name="guards">What it says it is for.</param>
    public static SceneObject PutComputer(
        this LevelWiring wiring,
        string name,
        Pose pose,
        int seconds,
        Signal done,
        float hold = 3,
        string guards = "PASSWORD"
    ) => wiring.Put(name, Build(seconds, done, hold, guards), pose);

    /// <summary>It stands on a table, with its screen towards -z.</summary>
    public static SceneObject Build(int seconds, Signal done, float hold = 3, string guards = "PASSWORD")
    {
        var root = Devices.Laptop.Value.Clone();
        var tool = root.AddChild(LevelBuilder.Movable("Tool", DrawTool));
        tool.Transform.LocalPosition = new(0.31f, 0, 0.02f);
        var indicator = root.AddChild(LevelBuilder.Movable("Indicator", DrawIndicator));
        indicator.Transform.LocalPose = Lid;
        root.Run(
            seconds,
            MachineSounds.Hack,
            done,
            new()
            {
                _hackingToolObject = tool,
                _hackIndicator = indicator,
                _initialComputerDisplay = Shown("Login", guards, Palette.UseTeal),
                _hackActiveDisplay = Shown("Hack", "// ACCESS //", Palette.AlarmRed),
            },
            (tool, new(new(0, 0.12f, 0), Quaternion.Euler(20, 0)))
        );
        root.MakeUsable(
            InteractableType.HackableComputer,
            InteractActionType.Hack,
            hold,
            Hitbox.Box(new(0.8f, 0.4f, 0.4f), new(0.1f, 0.2f, 0))
        );
        var idling = root.AddChild("Idle when done");
        idling.Add(
            new NetworkedGenericGameEventTracker { _networkValueChangeHandlers = [root.Require<HackableComputer>()] }
        );
        idling.Add(new GenericGameEventListener { _genericGameEventTracker = done.Tracker() });
        return root;

        SceneObject Shown(string part, string words, uint color)
        {
            var shown = root.AddChild(
                LevelBuilder.Movable(
                    part,
                    screen =>
                    {
                        screen.Use(Palette.Glow(0x061412, 1)).Picture(new(0, 0.115f, -0.006f), new(0.315f, 0.195f));
                        using var _ = screen.At(0, 0.105f, -0.007f);
                        screen.Use(Palette.Glow(color, 3)).Text(words, 0.03f, typeface: Typeface.Sans);
                    }
                )
            );
            shown.Transform.LocalPose = Lid;
            return shown;
        }
    }

    private static void DrawTool(LevelBuilder tool)
    {
        tool.Use(Palette.Iron).Box(new(0, 0.02f, 0.03f), new(0.2f, 0.04f, 0.12f), 0.01f);
        tool.Use(Palette.Plain(0xE08A1C, 0.4f)).Box(new(0, 0.075f, 0.04f), new(0.05f, 0.08f, 0.03f), 0.008f);
        tool.Use(Palette.Rubber)
            .Tube(
                Paths.Smooth(
                    Paths.Through(-0.09f, 0.02f, 0.03f, -0.13f, 0.012f, 0.06f, -0.14f, 0.01f, 0, -0.15f, 0.01f, -0.02f),
                    3
                ),
                0.005f,
                5
            );
    }

    /// <summary>A lamp on the upper edge of its lid.</summary>
    private static void DrawIndicator(LevelBuilder mark) =>
        mark.Use(Palette.Glow(Palette.UseTeal, 3)).Box(new(0, 0.226f, 0), new(0.1f, 0.005f, 0.007f));
}

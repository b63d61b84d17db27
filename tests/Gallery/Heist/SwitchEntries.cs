/*
 * Lines up four switches half a unit apart, live and dead, each unused and used, by showing either
 * the "Before" or the "After" child of each, and gathers them under one object that is shown in
 * the studio.
 */
using Content.Heist;
using Engine.Scenes;
using Gallery.World;

namespace Gallery.Heist;

internal static class SwitchEntries
{
    /// <summary>Each before and after somebody has used it.</summary>
    [GalleryEntry]
    public static void Switches(Stage stage)
    {
        var wall = new SceneObject("Wall");
        foreach (
            var (i, (isDead, isPulled)) in new[] { (false, false), (false, true), (true, false), (true, true) }.Index()
        )
        {
            var lever = Locks.Switch(Signal.Interacted(1), isDead);
            lever.Find("Before")!.IsActive = !isPulled;
            lever.Find("After")!.IsActive = isPulled;
            lever.Transform.LocalPosition = new(0.5f * i, 0, 0);
            wall.AddChild(lever);
        }

        PlannedViews.KeepLooks(wall);
        stage.ShowInStudio(wall, yaw: -25, pitch: 10);
    }
}

/*
 * Poses the crew in the bank and sets the camera and night look for a still picture.
 */
using Content.Characters;
using Content.Levels;
using Content.Looks;
using Engine.Animation;
using Engine.Mathematics;

namespace Gallery.App;

/// <summary>The scene of which the loading screen shows a picture, src/Content/App/Loading/KeyArt.jpg.</summary>
internal static class KeyArt
{
    [GalleryEntry(At = 1)]
    public static void LoadingKeyArt(Stage stage)
    {
        // The level is a shared value, so the stage gets a copy.
        stage.Add(Bank.Level.Value.Clone());
        (float X, float Z, float Yaw)[] places =
        [
            (0.78f, 28.6f, 176),
            (1.36f, 27.2f, 205),
            (-0.75f, 29.6f, 20),
            (0, 32.2f, 185),
        ];
        // Pairs by order and stops at the shorter list, so a heister beyond the fourth would need
        // a place of his own.
        foreach (var (heister, (x, z, yaw)) in Crew.All.Zip(places))
        {
            var pose = new Pose(
                new(x, Bank.Floor, z),
                Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(yaw), 0, 0)
            );
            heister.Value.Instantiate(null, pose).Require<Animator>().Play("MenuPose");
        }

        stage
            .LookFrom(new(0.1f, Bank.Floor + 1.0f, 24.2f), new(-0.85f, Bank.Floor + 1.15f, 31), 46)
            .SceneObject.Add(PictureLooks.Night());
    }
}

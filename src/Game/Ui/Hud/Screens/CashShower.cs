/*
 * On being enabled, starts one tween for each child, which moves and turns it along a path
 * computed from the progress and switches it off at the end. The random numbers are seeded with
 * the number of children, so the same count gives the same pattern.
 */
using Engine.Content;
using Engine.Tweening;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Throws its children up from its middle, or lets them flutter down through it, once.</summary>
public sealed class CashShower : UiComponent
{
    [Serialized]
    internal bool _bursts;

    [Serialized]
    internal float _seconds;

    protected override void OnEnable()
    {
        var (random, area) = (new Random(SceneObject.Children.Length), RectTransform.Size);
        foreach (var note in SceneObject.Children)
        {
            var (across, lift, turn) = (random.NextSingle() - 0.5f, random.NextSingle(), random.NextSingle() * 12 - 6);
            Tween.Progress(Place, _seconds).SetUnscaled().SetTarget(note).OnComplete(() => note.IsActive = false);
            // Puts the note at its start right away, without waiting for the tween's first step.
            Place(0);

            void Place(float time)
            {
                // In a burst with a lift of 0.5 the height is 1.9t - 3.6t², which peaks near t =
                // 0.26 at a quarter of the area's height and ends at -1.7. Otherwise the note
                // sinks evenly by 2.4 heights while the sine sways it.
                note.RectTransform.AnchoredPosition =
                    area
                    * (
                        _bursts
                            ? new Vector2(across * 1.2f * time, (1 + lift * 1.8f) * time - 3.6f * time * time)
                            : new Vector2(
                                across + MathF.Sin(time * 14 + turn) * 0.015f,
                                0.55f + lift * 1.2f - time * 2.4f
                            )
                    );
                note.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn * (time + 0.4f));
            }
        }
    }
}

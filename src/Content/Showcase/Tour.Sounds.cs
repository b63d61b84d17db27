/*
 * Connects the tour's objects to their sounds and music. AddSounds makes the TourSounds that
 * MakeHeard then shares between the visitor's steps and his firearms, so it has to run first.
 * AddMusic stands apart from these and sets up the theme and the heist music on the root.
 */
using Content.Firearms;
using Content.Levels;
using Content.Sounds;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Content.Showcase;

internal static partial class Tour
{
    private static TourSounds AddSounds(SceneObject root) =>
        root.Add(
            new TourSounds
            {
                _manager = root.Add<SoundManager>(),
                _surfaces = SurfaceSounds.Of.ToDictionary(
                    each => Surfaces.Materials[each.Key].Value,
                    each => each.Value.Value
                ),
                _otherSurfaces = SurfaceSounds.Of[Surface.Concrete].Value,
            }
        );

    private static void MakeHeard(Visitor visitor, TourSounds sounds)
    {
        visitor.SceneObject.Add(new VisitorSteps { _controller = visitor._controller, _sounds = sounds });
        // Zip pairs by position, so the visitor's firearms must be in the order of Arsenal.All. If
        // one list is shorter, the rest of the other is passed over without an error.
        foreach (var (design, firearm) in Arsenal.All.Zip(visitor._firearms))
        {
            firearm.SceneObject.Add(
                new HeldFirearmSounds
                {
                    _sounds = sounds,
                    _bank = FirearmSounds.Own[design.Name].Value,
                    _isSilenced = design.IsSilenced,
                }
            );
        }
    }

    private static void AddMusic(SceneObject root, Visitor visitor)
    {
        var theme = root.AddEmitter(Emitters.Music);
        (theme.Clip, theme.Volume) = (MenuMusic.Bank.Clip("ThemeLoop"), 0);
        // The theme loops from the start at volume 0, so raising the volume is enough to hear it.
        theme.Loop = theme.PlayOnAwake = true;
        root.Add(
            new TourMusic
            {
                _theme = theme,
                _manager = root.Add(new MusicManager { _audioSourceTemplate = Emitters.Music.Value }),
                _heistMusic = HeistMusic.Bank.Reference,
                _visitor = visitor,
            }
        );
    }
}

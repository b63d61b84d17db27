using Content.Baking;
using Content.Characters;
using Content.Levels;
using Content.Looks;
using Content.Sounds;
using Engine.Animation;
using Engine.Audio;
using Engine.Navigation;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Content.Showcase;

/// <summary>The bank with its people, and the crew outside.</summary>
[Package("Tour")]
internal static class Tour
{
    public static Entry<BankTour> Scene { get; } = new(Build);

    private static BankTour Build()
    {
        var root = new SceneObject("Tour");
        var places = root.AddChild(Bank.Level.Value.Find("Places")!.Clone());
        Transform Place(string group, string name) => places.Find(group)!.Find(name)!.Transform;

        var camera = Place("Views", "Menu").SceneObject.AddVirtualCamera(fieldOfView: 50);
        camera.Noise = new CameraNoise { AmplitudeGain = 0.25f, Frequency = 0.12f };
        root.AddAmbience(places.Find("Ambience")!);
        var (sounds, crew, people) = (AddSounds(root), root.AddChild("Crew"), root.AddChild("People"));
        Bystander AddFigure(SceneObject parent, Entry<SceneObject> who, Transform place, string occupation)
        {
            var figure = parent.AddChild(who.Value.Clone());
            figure.Transform.Pose = place.Pose;
            var animator = figure.Require<Animator>();
            return figure.Add(
                new Bystander
                {
                    _animator = animator,
                    _occupation = occupation,
                    _sounds = sounds,
                }
            );
        }

        foreach (var (i, heister) in Crew.All.Index())
        {
            AddFigure(crew, heister, Place("Crew", $"{i}"), "MenuPose");
        }

        (Entry<SceneObject> Who, string Post, string Occupation)[] posts =
        [
            (People.Guard, "Guard", "ArmsFolded"),
            (People.Manager, "Manager", "AdjustCuff"),
            (People.Teller, "Clerk1", "Serve"),
            (People.Clerk, "Clerk2", "Serve"),
            (People.Customers[0], "Customer0", "Talk"),
            (People.Customers[1], "Customer1", "Wait"),
        ];
        foreach (var (who, post, occupation) in posts)
        {
            AddFigure(people, who, Place("Posts", post), occupation);
        }

        foreach (
            var (who, round, occupation) in new[]
            {
                (People.PatrolOfficer, "Guard", "Watch"),
                (People.Customers[2], "Customer", "Wait"),
            }
        )
        {
            var stops = Place("Rounds", round).SceneObject.Children.ToArray().Select(stop => stop.Transform).ToArray();
            var walker = AddFigure(people, who, stops[0], occupation);
            walker._stops = stops;
            walker.SceneObject.Add<FunnelModifier>();
        }

        return root.Add(new BankTour { _level = Bank.Level.Value, _theme = AddTheme(root) });
    }

    private static TourSounds AddSounds(SceneObject root) =>
        root.Add(
            new TourSounds
            {
                _manager = root.Add<SoundManager>(),
                _surfaces = SurfaceSounds.Of.ToDictionary(
                    each => Levels.Surfaces.Materials[each.Key].Value,
                    each => each.Value.Value
                ),
                _otherSurfaces = SurfaceSounds.Of[Levels.Surface.Concrete].Value,
            }
        );

    private static AudioSource AddTheme(SceneObject root)
    {
        var theme = root.AddEmitter(Emitters.Music);
        (theme.Clip, theme.Volume) = (MenuMusic.Bank.Clip("ThemeLoop"), 0);
        theme.Loop = theme.PlayOnAwake = true;
        return theme;
    }
}

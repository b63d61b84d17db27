using Content.Geometry;
using Content.Heist;
using Content.Materials;
using Content.Sounds;
using Content.Ui;
using Engine.Mathematics;
using Engine.Net;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Levels;

/// <summary>What every house that is robbed has: rooms for its staff alone, alarm pedals, a driver, and rewards for greed.</summary>
internal static class HouseWiring
{
    private const string PedalThing = "Alarm";

    extension(LevelWiring wiring)
    {
        /// <summary>Whoever is seen in one of the plan's suspicious zones is no customer.</summary>
        public LevelWiring KeepCustomersOut()
        {
            foreach (var zone in wiring.Plan.Zones.Where(zone => zone.Kind == "suspicious"))
            {
                var volume = wiring.AtZone(zone.Id);
                volume.Layer = LayerTable.IgnoreRaycast;
                volume.Add<SuspiciousZoneCasingModeConcealmentRemover>();
            }

            return wiring;
        }

        /// <summary>Frightened people run to the nearest pedal, which rings at once and needs no telephone.</summary>
        public LevelWiring LayAlarmPedals()
        {
            var pedals = Array.FindAll(wiring.Plan.Things, thing => thing.Type == PedalThing);
            var meeting = wiring.Root.AddChild("Muster points").Add<MusterPointManager>();
            meeting._musterPoints = Array.ConvertAll(
                pedals,
                pedal =>
                {
                    var point = meeting.SceneObject.AddChild(pedal.Id).Transform;
                    point.LocalPosition = pedal.At;
                    return point;
                }
            );
            foreach (var pedal in pedals)
                Pedal(wiring, pedal);
            return wiring;
        }

        /// <summary>Red lamps that start to turn when the alarm is raised, each on the wall of a room.</summary>
        public LevelWiring PutAlarmLamps(params (string Room, Side Wall, float Along, float Height)[] places)
        {
            wiring.ShowOnAlarm([
                .. places.Select(
                    (place, i) =>
                    {
                        var room = Array.Find(wiring.Plan.Rooms, each => each.Id == place.Room)!;
                        var foot = room.Walls.Single(each => each.Side == place.Wall).Foot;
                        var at = foot.Position + new Vector3(0, place.Height, 0);
                        if (place.Wall is Side.North or Side.South)
                            at.X = place.Along;
                        else
                            at.Z = place.Along;
                        return wiring.PutAlarmLamp($"alarm lamp {i}", new(at, foot.Rotation));
                    }
                ),
            ]);
            return wiring;
        }

        /// <summary>Has everybody in a part of the house turn round to a place some seconds after a signal, and go closer.</summary>
        public void DrawEyes(Signal signal, Vector3 place, Bounds from, float delay)
        {
            var spot = wiring.Root.AddChild($"Spectacle {signal}");
            spot.Transform.LocalPosition = place;
            new Reaction(spot, signal).Do(new Spectacle { _surroundings = from, _delay = delay });

            // From wherever somebody goes, he doesn't take his work along, but leaves others at theirs.
            var civilians = wiring.Plan.Civilians;
            foreach (var civilian in civilians.Where(each => each.Stops is not []))
            foreach (var start in civilian.Stops.Select(stop => stop.Pose.Position).Append(civilian.Pose.Position))
            {
                var nearer = start + (place - start).Flat.Normalized * Spectacle.Steps;
                if (
                    !from.Contains(start)
                    || Array.Exists(civilians, other => Vector3.Distance(other.Pose.Position, nearer) < 1.2f)
                )
                    continue;

                var rest = spot.AddChild("Nearer");
                PlanPlaces.Occupy(rest, work: null);
                rest.Transform.LocalPosition = nearer - place;
            }
        }

        /// <summary>Windows, ladders and lifts, each to be used at the ends from which it leads.</summary>
        public LevelWiring LetPlayersClimb()
        {
            foreach (var link in wiring.Plan.Links.Where(link => link.Who != "police"))
            {
                Passage(wiring, link, link.Id, link.From, link.To);
                if (link.LeadsBack)
                    Passage(wiring, link, $"{link.Id} back", link.To, link.From);
            }

            return wiring;
        }

        /// <summary>
        /// Somebody to talk to once so many objectives are complete, beside an engine that one hears from afar. He publishes a
        /// signal, once, nods, and calls all others with his horn. Whoever is in a hurry then has him leave at once.
        /// </summary>
        /// <param name="person">One of <see cref="Accomplices"/>, in the space of the pose.</param>
        /// <param name="pose">Where one talks to him, looking along its +z.</param>
        /// <param name="isMarked">Not if there are times at which nobody can reach him.</param>
        public SceneObject Driver(
            string name,
            SceneObject person,
            Pose pose,
            Signal told,
            int completedObjectives,
            bool isMarked = true
        )
        {
            var window = wiring.Root.AddChild(name);
            window.Transform.LocalPose = pose;
            window.Add<NetworkObject>();
            var engine = window.AddChild("Engine").AddEmitter(Emitters.Middle);
            (engine.Clip, engine.Loop, engine.PlayOnAwake) = (StreetSounds.Van.Clip("VanIdleLoop"), true, true);
            var horn = window.AddChild("Horn");
            var blast = horn.AddEmitter(Emitters.Far);
            (blast.Clip, blast.PlayOnAwake) = (StreetSounds.Van.Clip("Horn"), true);
            horn.IsActive = false;
            window.Add<TriggerBehaviour>();
            window.Add<TriggerOnInteraction>();
            window.Add(new EnableOnTrigger { _enableOnTrigger = [horn] });
            window.Add(
                new DummyInteractionVerifier
                {
                    _interactionPermittedText = "INTERACT_DRIVER_BUTTON",
                    _interactionInProgressText = "INTERACT_DRIVER",
                }
            );
            Listen(window, 1.5f, completedObjectives);

            // Not before, or the light on what can be used would hide him.
            window.AddChild(person);
            if (isMarked)
            {
                window.AddObjectiveMarker(HudMarkers.Escape, 0.9f, completedObjectives);

                // Whoever comes from behind sees through the van on which side he is.
                var outline = new SceneObject("Outline");
                outline.OutlineAsEscape(person.GetAllInChildren<Renderer>());
                window.ShowingDuring(outline, completedObjectives);
            }

            var leaving = wiring.Root.AddChild($"{name} leaving");
            leaving.Transform.LocalPose = pose;
            leaving.Add<DepartureVerifier>();
            Listen(leaving, 1, completedObjectives + 1);
            leaving.PublishesOnInteraction(Objective.Left);
            return window.PublishesOnInteraction(told);
        }
    }

    /// <summary>Once, while so many objectives are complete.</summary>
    private static void Listen(SceneObject window, float seconds, int completedObjectives)
    {
        window
            .MakeUsable(
                InteractableType.None,
                InteractActionType.Default,
                seconds,
                Usables.UpClose(new(1.6f, 1.8f), middle: 0, near: -0.4f, far: 0.8f)
            )
            ._maxNumberOfInteractions = 1;
        var reach = window.Find("Reach")!;
        reach.IsActive = false;
        window.Add(
            new ObjectiveSceneObject { _objectsToEnable = [reach], _activeObjectiveIntegers = [completedObjectives] }
        );
    }

    private static void Passage(LevelWiring wiring, PlanLink link, string name, Vector3 from, Vector3 to)
    {
        var way = Quaternion.LookRotation((to - from).Flat);

        // Whatever has to be climbed runs along a wall, however slanting the way behind it is.
        var facing = Quaternion.Euler(0, 90 * MathF.Round(way.EulerAngles.Y / 90));
        var entrance = wiring.Root.AddChild($"Passage {name}");
        entrance.Transform.LocalPose = new(from, facing);
        var exit = entrance.AddChild("Exit").Transform;
        (exit.Position, exit.Rotation) = (to, way);
        var text = link.Kind switch
        {
            "lift" => "INTERACT_LIFT",
            "drop" => "INTERACT_DROP",
            _ => "INTERACT_CLIMB",
        };
        entrance.Add(
            new DummyInteractionVerifier
            {
                _interactionPermittedText = $"{text}_BUTTON",
                _interactionInProgressText = text,
            }
        );
        entrance.Add(
            new Passage
            {
                _link = link.IsHidden ? null : wiring.Root.Parent!.Find("Links")!.Find(name)!.Require<AnimPlayerLink>(),
                _exit = exit,
            }
        );

        // Before whatever has to be climbed, at the height of his eyes and below.
        entrance.MakeUsable(
            InteractableType.None,
            InteractActionType.Default,
            link.IsHidden ? link.Seconds : 0.6f,
            Usables.UpClose(new(1.4f, 1.8f), middle: 1.1f, near: 0.3f, far: 0.9f)
        );
    }

    private static void Pedal(LevelWiring wiring, PlanThing pedal)
    {
        var size = new Vector3(1, 2, 1);
        var volume = wiring.Volume(
            pedal.Id,
            new(pedal.At - size with { Y = 0 } / 2, pedal.At + new Vector3(0.5f, 2, 0.5f))
        );
        volume.Layer = LayerTable.IgnoreRaycast;
        volume.Add<NetworkObject>();
        volume.Add<TriggerBehaviour>();
        volume.Add<TriggerOnWitnessEnter>();
        volume.Add(new AlertMessage { _alertMessage = "ALERT_PEDAL" });
        volume.Add<SoundAlarmOnTrigger>();
        var plate = volume.AddChild(
            LevelBuilder.Movable(
                "Pedal",
                static plate =>
                {
                    plate.Use(Palette.DarkSteel).Box(new(0, 0.012f, 0), new(0.3f, 0.024f, 0.2f), 0.006f);
                    using var _ = plate.At(0, 0.045f, 0, pitch: -12);
                    plate.Use(Palette.Glow(Palette.AlarmRed, 1.6f)).Box(default, new(0.22f, 0.02f, 0.13f), 0.006f);
                }
            )
        );
        plate.Transform.LocalPosition = new(0, -1, 0);
    }
}

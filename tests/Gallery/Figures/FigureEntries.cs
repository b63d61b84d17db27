/*
 * Sets up pictures of people, clothes and poses, mostly in rows before the plain backdrop. A
 * typical entry raises the backdrop, places figures with Backdrop.Place, adjusts the animators it
 * gets back, and aims the camera to suit the size of the group. Row, Pose, Strip, ShowSuits,
 * ShowMasks and Dressed hold the layouts that entries share. Templates are shared between entries,
 * so clothes are changed on a clone, while animators and materials are changed on the placed
 * instance.
 */
using Content.Animations;
using Content.Baking;
using Content.Characters;
using Content.Geometry;
using Content.Rigs;
using Engine.Animation;
using Engine.Rendering;
using Engine.Scenes;

namespace Gallery.Figures;

internal static class FigureEntries
{
    /// <summary>
    /// Row deals these out by position and starts over after the fourth figure.
    /// </summary>
    private static readonly string[] Idles = ["Wait", "ArmsFolded", "Watch", "AdjustCuff"];

    [GalleryEntry]
    public static void Lineup(Stage stage) =>
        Row(
            stage,
            0.8f,
            [
                .. Crew.All.Select(entry => entry.Value),
                People.Guard.Value,
                People.PatrolOfficer.Value,
                People.RiotOfficer.Value,
            ]
        );

    [GalleryEntry]
    public static void LineupOfficers(Stage stage) =>
        Row(stage, 0.9f, [.. People.Officers.Select(entry => entry.Value)]);

    /// <summary>
    /// ColleaguesOf looks people up by name, so whoever is passed here needs an entry in
    /// People.Colleagues.
    /// </summary>
    [GalleryEntry]
    public static void LineupColleagues(Stage stage) =>
        Row(stage, 0.72f, ColleaguesOf(People.Guard, People.Quarryman, People.PatrolOfficer));

    [GalleryEntry]
    public static void LineupStaff(Stage stage) => Row(stage, 0.8f, ColleaguesOf(People.Teller, People.Clerk));

    [GalleryEntry]
    public static void LineupCustomers(Stage stage) => Row(stage, 0.72f, ColleaguesOf([.. People.Customers]));

    [GalleryEntry]
    public static void LineupCivilians(Stage stage) => Row(stage, 0.8f, Civilians());

    /// <summary>
    /// With Row's own fanning added, the six turns run from 148 to 168 degrees, so none is seen
    /// squarely from behind.
    /// </summary>
    [GalleryEntry]
    public static void LineupFromBehind(Stage stage) =>
        Row(
            stage,
            0.8f,
            [
                Crew.Tavrin.Value,
                Crew.Benvar.Value,
                People.Guard.Value,
                People.RiotOfficer.Value,
                People.Teller.Value,
                People.Customers[0].Value,
            ],
            turn: 160
        );

    [GalleryEntry]
    public static void CrewInMenu(Stage stage) => Pose(stage, Crew.All);

    [GalleryEntry]
    public static void CrewThatJoinsLater(Stage stage) => Pose(stage, Crew.Latecomers);

    /// <summary>Who is whom has to be plain from these alone.</summary>
    [GalleryEntry]
    public static void Outlines(Stage stage)
    {
        // A glowing sheet behind the figures takes the place of the backdrop, so that the
        // blackened figures stand out as bare shapes.
        var mesh = new MeshBuilder();
        mesh.Use(Surfaces.Glowing(0xFFFFFF)).Box(new(0, 2, 4), new(20, 10, 0.1f));
        mesh.Build("Sky").AddTo(stage.Create("Sky"));
        Entry<SceneObject>[] all = [.. Crew.All, .. Crew.Latecomers, .. People.Officers];
        foreach (var (i, who) in all.Index())
        {
            // The first seven stand in the upper row, at a height of 2.4, and the next six below,
            // at 0. The lower row is centred for six, which puts its figures in the gaps of the
            // upper one. There is room for 13; a fourteenth would break the centring.
            var row = i / 7;
            var figure = stage.Place(
                who.Value,
                Backdrop.InRow(i % 7, 7 - row, 0.95f) + new Vector3(0, 2.4f * (1 - row), 0),
                time: 0
            );
            foreach (var part in figure.SceneObject.GetAllInChildren<Renderer>())
            {
                // Both are needed: black alone would still let glowing parts show within the
                // outline.
                part.Material.Color = new(0, 0, 0);
                part.Material.Emission = 0;
            }
        }

        stage.LookFrom(new(0, 2.2f, -12), new(0, 2.2f, 0), 23);
    }

    /// <summary>How many masks and suits come before those that cost hours of work.</summary>
    private static readonly (int Masks, int Suits) Affordable = (28, 24);

    /// <summary>All that the crew can wear, on whoever comes next.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> Suits() =>
        [
            new("Suits", stage => ShowSuits(stage, Wardrobe.Suits.Values.Take(Affordable.Suits))),
            new("SuitsFromBehind", stage => ShowSuits(stage, Wardrobe.Suits.Values.Take(Affordable.Suits), turn: 180)),
            new("SuitsForTheRich", stage => ShowSuits(stage, Wardrobe.Suits.Values.Skip(Affordable.Suits))),
        ];

    /// <summary>
    /// Figures stand seven to a row, each row 0.85 higher and 1.5 further back, so that those
    /// behind show above those in front. With the wall at 6 there is room for four rows, or 28
    /// suits; a fifth row would stand in the wall.
    /// </summary>
    private static void ShowSuits(Stage stage, IEnumerable<Entry<Mesh>> suits, float turn = 0)
    {
        Backdrop.Raise(stage, wall: 6);
        foreach (var (i, suit) in suits.Index())
        {
            // The clone keeps the swapped suit and hidden parts out of the shared template. Bag,
            // Mask and Suit must all exist on it, and Crew.All must hold at least four.
            var figure = Crew.All[i % 4].Value.Clone();
            figure.Find("Bag")!.IsActive = figure.Find("Mask")!.IsActive = false;
            figure.Find("Suit")!.Require<SkinnedMeshRenderer>().SharedMesh = suit.Value;
            // Odd rows are shifted sideways by 0.4. The ninth suit, i = 8, is second in its row
            // and lands at x = -1.3, y = 0.85, z = 1.5.
            var place =
                Backdrop.InRow(i % 7, 7, 0.85f) + new Vector3(0.4f * (i / 7 % 2), 0.85f * (i / 7), 1.5f * (i / 7));
            stage.Place(figure, place, turn, "MenuPose");
        }

        stage.LookFrom(new(0, 2, -9), new(0, 1.7f, 0), 24);
    }

    /// <summary>Each heister in every suit, and in every mask with it.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> Wardrobes() =>
        Crew
            .All.Concat(Crew.Latecomers)
            .Select(heister => new Entry($"{heister.Name}Wardrobe", stage => Dressed(stage, heister)));

    [GalleryEntry]
    public static void Faces(Stage stage)
    {
        Backdrop.Raise(stage);
        SceneObject[] people = [People.Guard.Value, .. Civilians()];
        foreach (var (i, person) in people.Index())
        {
            // Four to a row, with each further row 0.42 higher and 0.5 deeper; the division of
            // whole numbers gives the row. Turns go 24, 8, -8 and -24 across a row, so the faces
            // are seen from both sides.
            stage.Place(
                person,
                Backdrop.InRow(i % 4, 4, 0.42f) + new Vector3(0, 0.42f, 0.5f) * (i / 4),
                24 - 16 * (i % 4),
                time: 0
            );
        }

        stage.LookFrom(new(0, 1.85f, -4), new(0, 1.82f, 0), 13.5f);
    }

    [GalleryEntry]
    public static IEnumerable<Entry> Masks() =>
        [
            new("Masks", stage => ShowMasks(stage, Wardrobe.Masks.Values.Take(Affordable.Masks))),
            new("MasksForTheRich", stage => ShowMasks(stage, Wardrobe.Masks.Values.Skip(Affordable.Masks))),
        ];

    private static void ShowMasks(Stage stage, IEnumerable<Entry<Mesh>> masks)
    {
        Backdrop.Raise(stage);
        foreach (var (i, mask) in masks.Index())
        {
            // Ten to a row, so the 28 affordable masks fill rows of 10, 10 and 8.
            var (row, column) = Math.DivRem(i, 10);
            var place = Backdrop.InRow(column, 10, 0.33f) + new Vector3(0.18f * (row % 2), 0.56f * row, 0.6f * row);
            // The first eight masks go to the two lists in turn: All[0], Latecomers[0], All[1] and
            // so on up to Latecomers[3]. From the ninth on, only Crew.All is used, in rounds of
            // four. Both lists therefore need at least four people.
            var wearer = i < 8 ? (i % 2 == 0 ? Crew.All : Crew.Latecomers)[i / 2] : Crew.All[i % 4];
            // The mask goes on a clone, as the same wearer comes back with others. The time of 0
            // freezes them all at one moment.
            stage.Place(wearer.Value.Clone().Masked(mask.Value), place, 16 - 4 * column, "Watch", 0);
        }

        stage.LookFrom(new(0, 1.9f, -5), new(0, 2.12f, 0), 20);
    }

    /// <summary>Whole people, and behind them what takes their place from afar, which nobody should be able to tell.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> FromAfar() =>
        new[] { ("", 7f, 28f), ("First", 6.4f, 64), ("Second", 19, 64) }.Select(view => new Entry(
            $"FromAfar{view.Item1}",
            stage =>
            {
                Backdrop.Raise(stage, wall: 6);
                SceneObject[] people =
                [
                    People.Guard.Value,
                    People.Customers[0].Value,
                    People.Teller.Value,
                    People.RiotOfficer.Value,
                    Crew.Tavrin.Value,
                    Crew.Benvar.Value,
                ];
                // Places each person three times, once for each number of steps from 0 to 2.
                for (var i = 0; i < 3 * people.Length; i++)
                {
                    var (row, column) = Math.DivRem(i, people.Length);
                    // The three versions of one person stand next to each other: the person in
                    // column 2 takes places 6, 7 and 8 of 18.
                    var place = Backdrop.InRow(column * 3 + row, 3 * people.Length, 0.5f);
                    var figure = stage.Place(people[column], place, 20, "Move", 0.2f);
                    figure.SetFloat("Forward", 1.4f);
                    foreach (var part in figure.SceneObject.GetAllInChildren<SkinnedMeshRenderer>())
                    {
                        // Even 0 steps swap the mesh, for a copy whose FromAfar is left unset, so
                        // the camera's distance can't change what is drawn. A mesh with fewer
                        // simpler versions than steps stops at its last one.
                        part.SharedMesh = Step(part.SharedMesh!, row);
                    }
                }

                stage.LookFrom(new(0, 1.5f, -view.Item2), new(0, 1.2f, 0), view.Item3);
            }
        ));

    /// <summary>What is drawn of a mesh after so many steps away from it, and no simpler.</summary>
    private static Mesh Step(Mesh mesh, int steps) =>
        steps > 0 && mesh.FromAfar is { } simpler
            ? Step(simpler, steps - 1)
            : new Mesh
            {
                Name = mesh.Name,
                Positions = mesh.Positions,
                Normals = mesh.Normals,
                Colors = mesh.Colors,
                Finishes = mesh.Finishes,
                BoneWeights = mesh.BoneWeights,
                BindPoses = mesh.BindPoses,
                Indices = mesh.Indices,
            };

    [GalleryEntry]
    public static void Poses(Stage stage)
    {
        Backdrop.Raise(stage, wall: 6);
        // Order decides the place: the first six stand in front and the other seven 2.6 behind
        // them. Both counts are written into the layout below, so a state added here needs them
        // changed too.
        string[] states =
        [
            "Die",
            "Downed",
            "Prone",
            "Tied",
            "InteractLow",
            "Type",
            "HandsUp",
            "Interact",
            "Serve",
            "Talk",
            "Watch",
            "ArmsFolded",
            "AdjustCuff",
        ];
        var people = Civilians();
        foreach (var (i, state) in states.Index())
        {
            var place = i < 6 ? Backdrop.InRow(i, 6, 1.15f) : Backdrop.InRow(i - 6, 7, 1.1f) + new Vector3(0, 0, 2.6f);
            // Dying is shown at its time of 1 and the rest at 0.3, all frozen. People are dealt
            // out starting from the second, and come round again if there are fewer than states.
            stage.Place(people[(i + 1) % people.Length], place, -35, state, state == "Die" ? 1 : 0.3f);
        }

        stage.LookFrom(new(0, 3.2f, -7.5f), new(0, 0.8f, 1), 28);
    }

    [GalleryEntry]
    public static void PosesArmed(Stage stage)
    {
        Backdrop.Raise(stage);
        foreach (
            var (i, figure) in new[] { Crew.Tavrin, Crew.Benvar, Crew.Pemmer, Crew.Ithel, People.RiotOfficer }.Index()
        )
        {
            // The first three are turned one way and the last two the other, so that both sides of
            // the armed pose are seen.
            var animator = stage.Place(figure.Value, Backdrop.InRow(i, 5, 1.05f), i < 3 ? -70 : 60, "Fight", 0);
            animator.SetFloat(
                "Aim",
                i == 1 ? -30
                    : i == 3 ? 25
                    : 0
            );
            // A division of whole numbers, so only the fifth figure, i = 4, crouches; the others
            // get 0.
            animator.SetFloat("Crouch", i / 4);
        }

        stage.LookFrom(new(0, 1.3f, -7), new(0, 1, 0), 25);
    }

    /// <summary>A walk, a run and a sprint, each at several moments of a step.</summary>
    [GalleryEntry]
    public static void Moves(Stage stage)
    {
        Backdrop.Raise(stage);
        (float Speed, float Phase)[] moments =
        [
            (1.4f, 0),
            (1.4f, 0.12f),
            (1.4f, 0.3f),
            (4, 0),
            (4, 0.18f),
            (4, 0.38f),
            (6, 0.38f),
        ];
        foreach (var (i, moment) in moments.Index())
        {
            // The limits follow the groups in the table above: three walks, three runs and a
            // sprint. Moving a row of the table across a limit changes who performs it.
            var figure =
                i < 3 ? People.Clerk
                : i < 6 ? People.Guard
                : Crew.Tavrin;
            // The time freezes "Move" at the given phase, and the speed set afterwards picks the
            // gait shown at that phase.
            stage
                .Place(figure.Value, Backdrop.InRow(i, 7, 1), -90, time: moment.Phase)
                .SetFloat("Forward", moment.Speed);
        }

        stage.LookFrom(new(0, 1.2f, -10), new(0, 1, 0), 23);
    }

    /// <summary>Running on the spot in eight directions.</summary>
    [GalleryEntry(At = 0.62)]
    public static void MovesAllRound(Stage stage)
    {
        Backdrop.Raise(stage);
        for (var i = 0; i < 8; i++)
        {
            // No time is given, so these play on at normal speed, unlike the frozen figures in
            // Moves.
            var animator = stage.Place(
                (i % 2 == 0 ? People.RiotOfficer : Crew.Benvar).Value,
                Backdrop.InRow(i, 8, 0.95f),
                state: "Fight"
            );
            // Steps of an eighth of a turn at a steady speed of 4: i = 0 runs forward, i = 1 goes
            // about 2.83 both ways, and i = 2 runs purely sideways. Dividing by 4f matters, since
            // whole numbers would leave just two directions.
            animator.SetFloat("Sideways", 4 * float.SinPi(i / 4f));
            animator.SetFloat("Forward", 4 * float.CosPi(i / 4f));
        }

        stage.LookFrom(new(0, 2, -10), new(0, 1, 0), 25);
    }

    [GalleryEntry]
    public static void MovesDying(Stage stage) =>
        Strip(stage, People.PatrolOfficer.Value, -90, (animator, time) => animator.Play("Die", time));

    [GalleryEntry]
    public static void MovesReloading(Stage stage) =>
        Strip(
            stage,
            People.RiotOfficer.Value,
            50,
            (animator, time) =>
            {
                // Strip hands the figure over in "Move", so the armed stance is played first and
                // the reload after it, from 0 to 0.9 in steps of 0.18.
                animator.Play("Fight");
                animator.Play("Reload", 0.9f * time);
            }
        );

    [GalleryEntry]
    public static void MovesInACoat(Stage stage) =>
        Strip(
            stage,
            People.Customers[1].Value,
            -60,
            (animator, time) =>
            {
                animator.Play("Move", time);
                // The first three moments, 0, 0.2 and 0.4, walk at 1.4 and the last three run at
                // 4, so one strip shows the coat at both speeds.
                animator.SetFloat("Forward", time < 0.5f ? 1.4f : 4);
            }
        );

    /// <summary>As others see it.</summary>
    [GalleryEntry(At = 0)]
    public static void MovesMasking(Stage stage) =>
        Strip(
            stage,
            People.Customers[0].Value,
            60,
            (animator, time) =>
            {
                // The clip is played on the mixer directly, so the animator is switched off and
                // whatever it began is stopped first; otherwise the two would mix.
                animator.Enabled = false;
                var (figure, mixer) = (animator.SceneObject, animator.SceneObject.Require<AnimationMixer>());
                mixer.StopAll();
                mixer.Play(Masking.Others.Value, time);
                // The mask is a clone, so that the shared model isn't moved under each of the six
                // figures in turn.
                mixer.Attach(
                    figure.AddChild(ClothesLooks.MaskModels["HollowMoon"].Value.SceneObject.Clone()).Transform,
                    Bone.Firearm
                );
            }
        );

    /// <summary>One figure at six moments from 0 to 1.</summary>
    private static void Strip(Stage stage, SceneObject figure, float turn, Action<Animator, float> pose)
    {
        Backdrop.Raise(stage);
        for (var i = 0; i < 6; i++)
        {
            // The places are counted backwards: moment 0 stands at x = 2.75 and moment 1 at x =
            // -2.75. Placing with a time sets the animator's speed to 0, so the pose callback only
            // has to choose state and moment.
            pose(stage.Place(figure, Backdrop.InRow(5 - i, 6, 1.1f), turn, time: 0), i / 5f);
        }

        stage.LookFrom(new(0, 1.5f, -10), new(0, 0.95f, 0), 24);
    }

    private static SceneObject[] Civilians() => [.. People.Civilians.Select(entry => entry.Value)];

    /// <summary>
    /// The row is centred for any number of people, but the camera's angle is fixed, so a much
    /// longer list would run out of the picture.
    /// </summary>
    private static void Pose(Stage stage, IReadOnlyList<Entry<SceneObject>> crew)
    {
        Backdrop.Raise(stage);
        foreach (var (i, heister) in crew.Index())
        {
            stage.Place(heister.Value, Backdrop.InRow(i, crew.Count, 0.8f), state: "MenuPose");
        }

        stage.LookFrom(new(0, 1.35f, -6), new(0, 1.04f, 0), 23.5f);
    }

    /// <summary>
    /// Lines up any number of figures, playing rather than frozen, as no time is passed to Place.
    /// </summary>
    private static void Row(Stage stage, float apart, SceneObject[] figures, float turn = 0)
    {
        Backdrop.Raise(stage);
        foreach (var (i, figure) in figures.Index())
        {
            // As a match has them idle: each in his own way, but for who has his hands full.
            var idle = figure.Find("Firearm") is null ? Idles[i % Idles.Length] : null;
            // Neighbours differ by 4 degrees, with the fourth figure turned by exactly the given
            // amount and the first by 12 less. A null idle makes Place fall back to "Move".
            stage.Place(figure, Backdrop.InRow(i, figures.Length, apart), turn + 4 * (i - 3), idle);
        }

        // The angle of view grows by 3.4 degrees per figure, whatever their spacing: six figures
        // give 20.4.
        stage.LookFrom(new(0, 1.35f, -7), new(0, 0.95f, 0), 3.4f * figures.Length);
    }

    /// <summary>
    /// Joins the groups in the order of the names given, and somebody who is in two of them appears
    /// twice.
    /// </summary>
    private static SceneObject[] ColleaguesOf(params Entry<SceneObject>[] people) =>
        [.. people.SelectMany(person => People.Colleagues[person.Name]).Select(entry => entry.Value)];

    /// <summary>
    /// Makes one figure per mask and lets the suits go round, so suits beyond the number of masks
    /// would not be shown.
    /// </summary>
    private static void Dressed(Stage stage, Entry<SceneObject> heister)
    {
        const int Columns = 9;
        // With rows 1.5 apart, the sixth stands at 7.5, just before this wall, so 54 masks fit.
        Backdrop.Raise(stage, wall: 8);
        Entry<Mesh>[] suits = [.. Wardrobe.Suits.Values];
        foreach (var (i, mask) in Wardrobe.Masks.Values.Index())
        {
            var figure = heister.Value.Clone().Masked(mask.Value);
            figure.Find("Bag")!.IsActive = false;
            figure.Find("Suit")!.Require<SkinnedMeshRenderer>().SharedMesh = suits[i % suits.Length].Value;
            var (row, column) = Math.DivRem(i, Columns);
            // Each row is 0.95 higher than the one before, and odd rows are shifted by half a
            // place, so heads show between those in front.
            var place = Backdrop.InRow(column, Columns, 0.8f) + new Vector3(0.4f * (row % 2), 0.95f * row, 1.5f * row);
            stage.Place(figure, place, state: "MenuPose", time: 0);
        }

        stage.LookFrom(new(0, 2.1f, -10), new(0, 1.9f, 0), 25);
    }
}

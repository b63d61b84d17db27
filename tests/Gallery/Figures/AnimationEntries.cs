/*
 * Builds gallery entries that show character motions as a grid of small films, one labelled row
 * per motion and six columns of progress. Helpers such as Carrying, Handling and Timed return a
 * label with a delegate that poses a Mannequin, and Sheet turns a list of these into an entry.
 * When the entry is run, Sheet makes a mannequin for each cell, lets the row's delegate pose it,
 * and has Film render it into the cell's texture. Scene goes through Sheet as well, but uses the
 * single call per cell to hook a callback into the frame loop, since its motions build on the
 * frame before.
 */
using Content.Animations;
using Content.Baking;
using Content.Firearms;
using Content.Looks;
using Content.Ui;
using Engine.Animation;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Time;
using Engine.Ui;
using Gallery.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using Support;
using static RadazUvodarIderezi.Scripts.Simulation.Character.CharacterState;

namespace Gallery.Figures;

/// <summary>Contact sheets of what a match plays: a row for each motion, six moments in a row.</summary>
internal static class AnimationEntries
{
    /// <summary>
    /// Has to stay above 1, because Sheet and Scene both work with Columns - 1, and Sheet divides
    /// by it.
    /// </summary>
    private const int Columns = 6;

    /// <summary>
    /// The meaning of time depends on the caller: Sheet passes a share from 0 to 1, once per cell,
    /// while Scene passes seconds, on each update, and these can be negative.
    /// </summary>
    private delegate void Motion(Mannequin mannequin, float time);

    /// <summary>
    /// The body sheets cut the last two rows off Handling, which are Dying and Reviving, since
    /// BodyFalling has them already; keep those two last. Working sheets hold up to five works
    /// each, so 12 works give sheets of 5, 5 and 2 for each view. A null firearm becomes "None" in
    /// the name, as in "AnimationBodyNoneMoving".
    /// </summary>
    [GalleryEntry]
    public static IEnumerable<Entry> Sheets() =>
        [
            .. Arsenal.All.SelectMany(design =>
                new[]
                {
                    Sheet($"Arms{design.Name}Carrying", design.Name, ViewContext.FirstPersonView, Carrying()),
                    Sheet($"Arms{design.Name}Handling", design.Name, ViewContext.FirstPersonView, Handling(design)),
                    Sheet(
                        $"Body{design.Name}Handling",
                        design.Name,
                        ViewContext.ThirdPersonView,
                        Handling(design)[..^2]
                    ),
                }
            ),
            .. new[] { ViewContext.FirstPersonView, ViewContext.ThirdPersonView }.SelectMany(view =>
                Handiworks
                    .All.Values.Chunk(5)
                    .Select(
                        (works, sheet) => Sheet($"Working{sheet + 1}{view}", "Drover", view, [.. works.Select(Working)])
                    )
            ),
            .. new[] { "Drover", "Porter", null }.SelectMany(firearm =>
                new[]
                {
                    Sheet($"Body{firearm ?? "None"}Moving", firearm, ViewContext.ThirdPersonView, Moving()),
                    Sheet($"Body{firearm ?? "None"}Aiming", firearm, ViewContext.ThirdPersonView, Aiming()),
                }
            ),
            Sheet(
                "BodyFalling",
                "Drover",
                ViewContext.ThirdPersonView,
                [
                    Timed(Dying),
                    Timed(Reviving),
                    Dies(false),
                    Dies(true),
                    ("Dead standing", (it, time) => it.In(Dead, 1.1f * time).Renderer.OverrideDeadAnim(true)),
                ]
            ),
            Sheet(
                "BodyHostage",
                null,
                ViewContext.ThirdPersonView,
                [Timed(ProneEnter), Timed(TiedEnterFromProne), Timed(TiedExit), Timed(Alerting)]
            ),
            Sheet(
                "BodyCrossing",
                "Drover",
                ViewContext.ThirdPersonView,
                [Crossing("vault"), Crossing("drop"), Crossing("climb"), Crossing("rappel"), Entering()]
            ),
        ];

    /// <summary>
    /// Where a foot stands depends on where it stood before, so each cell plays the whole scene, a moment ahead of the last.
    /// </summary>
    [GalleryEntry]
    public static IEnumerable<Entry> Scenes() =>
        [
            Scene(
                "Turning",
                "Drover",
                0.12f,
                Turning(90, 0.4f),
                Turning(180, 0.6f),
                Turning(-180, 0.3f),
                Turning(360, 4)
            ),
            Scene(
                "Strolling",
                null,
                0.12f,
                Walking("Sets out", 0.2f, 9),
                Walking("Stops", -9, 0.2f),
                Turning(180, 0.9f)
            ),
        ];

    /// <summary>
    /// Stands still until 0.1 s, then turns evenly. The clamp keeps the angle at 0 for negative
    /// times and at the full turn afterwards. In a scene that ends at 0.6 s, 90 degrees in 0.4 s is
    /// finished, while 360 degrees in 4 s has only reached 45.
    /// </summary>
    private static (string, Motion) Turning(float degrees, float seconds) =>
        (
            $"{degrees}\u00B0 in {seconds} s",
            (it, time) =>
                it.Body.Transform.LocalRotation = Quaternion.Euler(
                    0,
                    degrees * Scalars.Clamp01((time - 0.1f) / seconds)
                )
        );

    /// <summary>At the pace of people who suspect nothing.</summary>
    private static (string, Motion) Walking(string name, float from, float until) =>
        (
            name,
            (it, time) =>
            {
                // Each factor is a ramp of an eighth of a second. "Sets out" goes from 0 at 0.2 s
                // to full speed at 0.325 s, and "Stops" falls from full speed at 0.075 s to 0 at
                // 0.2 s. The 9 and -9 put the other ramp far outside the scene.
                var speed = Scalars.Clamp01(8 * (time - from)) * Scalars.Clamp01(8 * (until - time));
                // The step cycle is added up from frame to frame, so this has to run once per
                // frame. At speed 0 the fraction is 0 and the cycle rests, which needs a
                // Reel.SpeedOffset other than 0.
                it.Moving(
                    0,
                    speed,
                    it.Movement.LocomotionTime + speed / (speed + Reel.SpeedOffset) * it.Application.Clock.DeltaTime
                );
                // The body really travels along z by the same speed, so that feet and ground
                // agree; calling this twice in a frame would double the way.
                it.Body.Transform.LocalPosition += new Vector3(0, 0, speed * it.Application.Clock.DeltaTime);
            }
        );

    /// <summary>
    /// Turns motions timed in seconds into rows for Sheet. At is set to the longest lag, so at that
    /// moment the first column has reached 0 s and the last one the full length.
    /// </summary>
    private static Entry Scene(string name, string? firearm, float interval, params (string Name, Motion Set)[] rows) =>
        Sheet(
            name,
            firearm,
            ViewContext.ThirdPersonView,
            [
                .. rows.Select(row =>
                    (
                        row.Name,
                        (Motion)(
                            (it, share) =>
                            {
                                // Set once, before the first update; the rows' own motions don't
                                // supply a ground normal.
                                it.Movement = it.Movement with { GroundNormal = Vector3.UnitY };
                                // With an interval of 0.12, the first column lags by 0.6 s, the
                                // second by 0.48 s and the last by nothing. Until the clock has
                                // caught up, a lagging cell gets negative times, which the motions
                                // must bear.
                                var late = (1 - share) * interval * (Columns - 1);
                                // Sheet calls this delegate only once, so the motion itself has to
                                // be hooked into the loop to be played through.
                                it.Application.Loop.On(
                                    FramePhase.Update,
                                    () => row.Set(it, it.Application.Clock.Time - late)
                                );
                            }
                        )
                    )
                ),
            ]
        ) with
        {
            At = interval * (Columns - 1),
        };

    /// <summary>
    /// Strafe sweeps the sideways speed from -4 to 4, so the columns show -4, -2.4, -0.8, 0.8, 2.4
    /// and 4.
    /// </summary>
    private static (string, Motion)[] Carrying() =>
        [
            ("Run", (it, time) => it.Moving(0, 4, time / 2)),
            ("Strafe", (it, time) => it.Moving(8 * time - 4, 0)),
            ("Sprint", (it, time) => it.In(Sprinting, 0.4f * time).Moving(0, 6, time / 2)),
            ("Aim", (it, time) => it.Aiming(sights: time)),
            ("Fire", (it, time) => it.Shot = time),
            ("Fire aimed", (it, time) => it.Aiming(sights: 1).Shot = time),
        ];

    /// <summary>
    /// Gives seven rows for a design that reloads shell by shell and six for the others, which get
    /// a tactical reload instead of the enter and exit states. Sheets relies on the last two being
    /// Dying and Reviving.
    /// </summary>
    private static (string, Motion)[] Handling(FirearmDesign design) =>
        [
            .. design.Reload.IsShellByShell
                ? new[] { Timed(ReloadEnter), Timed(Reloading), Timed(ReloadExit) }
                :
                [
                    Timed(Reloading),
                    ("Tactical", (it, time) => it.In(Reloading, time, 1).Renderer.OverrideReloadAnim(true)),
                ],
            Timed(EquippingFirearm),
            Timed(UnequippingFirearm),
            Timed(Dying),
            Timed(Reviving),
        ];

    /// <summary>
    /// "Run round" keeps a speed of 4 and turns its direction by 45 degrees per column. SinPi and
    /// CosPi count in half turns, so it starts at 0.5, purely sideways (4, 0), and ends at 1.75,
    /// about (-2.83, 2.83).
    /// </summary>
    private static (string, Motion)[] Moving() =>
        [
            ("Run", (it, time) => it.Moving(0, 4, 0.42f * time)),
            (
                "Run round",
                (it, time) => it.Moving(4 * float.SinPi(0.5f + time * 1.25f), 4 * float.CosPi(0.5f + time * 1.25f))
            ),
            ("Sprint", (it, time) => it.In(Sprinting, 1).Moving(0, 6, 0.42f * time)),
            ("Creep", (it, time) => it.Aiming(crouch: 1).Moving(0, 2.2f, 0.42f * time)),
        ];

    /// <summary>
    /// Pitch is centred on 0: the first row steps through -60, -36, -12, 12, 36 and 60 degrees, the
    /// next two run from -40 to 40.
    /// </summary>
    private static (string, Motion)[] Aiming() =>
        [
            ("Pitch", (it, time) => it.Aiming(120 * time - 60)),
            ("Crouched, aimed", (it, time) => it.Aiming(80 * time - 40, sights: 1, crouch: 1)),
            ("Strafing, pitch", (it, time) => it.Moving(-3.6f, 0).Aiming(80 * time - 40)),
            ("Jump", (it, time) => it.Movement = it.Movement with { JumpWeight = time }),
        ];

    private static (string, Motion) Crossing(string kind)
    {
        // Made once, when the row is built, and shared by the row's six mannequins. Its one second
        // matches the 1 that is passed to In below.
        var clip = Crossings.For(kind).Clip(seconds: 1);
        return (
            kind,
            (it, time) =>
            {
                it.In(TraversingLink, time, 1);
                it.Renderer.SetTraversalState(true);
                it.Renderer.ReplaceAnimation(CharacterAnimationRenderer.LinkTransversalStateId, clip);
            }
        );
    }

    /// <summary>
    /// Swaps in the clip for the third person view, so the row only suits sheets of that view.
    /// </summary>
    private static (string, Motion) Entering() =>
        (
            "Getting out",
            (it, time) =>
            {
                it.In(Spawning, time, 1);
                it.Renderer.ReplaceAnimation(
                    nameof(Spawning),
                    Entrances.GettingOut.Value.ViewAnimations.GetView(ViewContext.ThirdPersonView)
                );
            }
        );

    /// <summary>
    /// The first person clip sets the timing for both views, so a work without one, or with
    /// something other than an AnimationClip there, fails here. Playing stops at 98% of the length,
    /// just short of the end: a clip of 2 s is last seen at 1.96 s.
    /// </summary>
    private static (string, Motion) Working(Entry<AnimationOverrideAsset> work)
    {
        var clip = (AnimationClip)work.Value.ViewAnimations.GetView(ViewContext.FirstPersonView)!;
        return (work.Name, (it, time) => it.Working(work.Value, 0.98f * clip.Length * time, clip.Length));
    }

    /// <summary>
    /// The state's own name doubles as the label, and the share of the row is passed as the time
    /// out of 1.
    /// </summary>
    private static (string, Motion) Timed(CharacterState state) => ($"{state}", (it, time) => it.In(state, time, 1));

    /// <summary>
    /// The two cases cover different spans, so neighbouring columns are 0.38 apart in custody and
    /// 0.16 otherwise.
    /// </summary>
    private static (string, Motion) Dies(bool isHeister) =>
        (
            isHeister ? "Custody" : "Dead",
            (it, time) => it.In(Dead, (isHeister ? 1.9f : 0.8f) * time).Renderer.OverrideDeadAnimToCustody(isHeister)
        );

    /// <summary>
    /// Mannequins, textures and labels are made inside the callback, so listing the entries builds
    /// none of them; the rows, however, are already worked out by then.
    /// </summary>
    private static Entry Sheet(string name, string? firearm, ViewContext view, (string Name, Motion Set)[] rows) =>
        new(
            $"Animation{name}",
            stage =>
            {
                // The stage's own camera is taken 50 below the figures and looks away from them,
                // which leaves the canvas as the picture.
                stage.LookFrom(new(0, -50, 0), new(0, -50, 1));
                // Set before any label is made, as the labels below name no font.
                stage.Application.Ui.DefaultFont = Fonts.Regular.Value;
                var sheet = stage.Add(Canvas.Create("Popups").SceneObject);
                for (var cell = 0; cell < rows.Length * Columns; cell++)
                {
                    var (row, column) = Math.DivRem(cell, Columns);
                    var mannequin = Mannequin.Create(firearm, view);
                    // Dividing by a float gives 0, 0.2, 0.4, 0.6, 0.8 and 1; whole numbers would
                    // leave 0 in all columns but the last.
                    rows[row].Set(mannequin, column / (Columns - 1f));
                    var size = new Vector2(1f / Columns, 1f / rows.Length);
                    var tile = sheet
                        .AddRect("Cell")
                        .Add(new RawImage { Texture = Film(mannequin, view, size * new Vector2(1920, 1080)) });
                    // Anchors count from the bottom, so the row is flipped to put the first one on
                    // top.
                    tile.RectTransform.AnchorMin = new Vector2(column, rows.Length - 1 - row) * size;
                    // The missing hundredth leaves a thin gap between neighbouring cells.
                    tile.RectTransform.AnchorMax = tile.RectTransform.AnchorMin + 0.99f * size;
                    if (column == 0)
                    {
                        tile.SceneObject.Label(rows[row].Name, 22, Color.White)
                            .RectTransform.Pin(Anchor.TopLeft, new(300, 30), new(8, -4));
                    }
                }
            }
        );

    /// <summary>Each has lights of its own, and so is seen by its camera alone.</summary>
    private static RenderTexture Film(Mannequin mannequin, ViewContext view, Vector2 pixels)
    {
        // In first person the eye stays at the mannequin's own origin with no turn, so the arms
        // are seen as their owner sees them.
        var (studio, isOwn) = (mannequin.SceneObject, view == ViewContext.FirstPersonView);
        studio.Add(new LightRig { Ambient = StudioLights.Ambient });
        studio.AddChild(StudioLights.Create()).Transform.LocalRotation = Quaternion.Euler(0, isOwn ? 0 : -110);
        var eye = studio.AddChild("Eye");
        if (!isOwn)
        {
            // These are world coordinates aimed at a point 0.92 above the origin, so they only fit
            // a mannequin that stands at the origin.
            eye.Transform.Position = new(5.2f, 1.5f, 2.6f);
            eye.Transform.LookAt(new(0, 0.92f, 0));
        }

        // The casts drop fractions: with seven rows a cell of 320 by 154.3 becomes 320 by 154.
        var film = new RenderTexture((int)pixels.X, (int)pixels.Y);
        eye.Add(
            new Camera
            {
                Target = film,
                FieldOfView = isOwn ? 55 : 21,
                NearClip = 0.02f,
                Background = Color.Hex(0x56646E),
            }
        );
        return film;
    }
}

/*
 * Pins down results that have to stay exactly the same: hashes, random sequences, text formats,
 * stored data, range and curve arithmetic, layer masks and sorting. Most tests call a static
 * helper and compare it with written-out numbers or strings, so a changed result here means a
 * changed format or rule and not just a changed implementation. The rows were picked at the edges,
 * such as empty, equal, overflowing or repeated input.
 */
using System.IO.Compression;
using Engine.Scenes;
using MessagePack;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Serialization;
using static RadazUvodarIderezi.GameLayers;
using Range = RadazUvodarIderezi.Scripts.Core.Range;

namespace Game.Tests.Core;

/// <summary>Values that peers, stored data or players rely on to the last digit.</summary>
public sealed class StatedValueTests
{
    /// <summary>
    /// HashCode.Combine of the platform is seeded anew in each process, so it could not meet these
    /// fixed numbers.
    /// </summary>
    [Fact]
    public void Hashes_are_the_same_in_every_run()
    {
        int[] hashes =
        [
            HashCodeUtils.Combine(0),
            HashCodeUtils.Combine(1, 2),
            HashCodeUtils.Combine(1, 2, 3, 4),
            HashCodeUtils.Combine(1, 2, 3, 4, 5),
            HashCodeUtils.Combine(1, 2, 3, 4, 5, 6, 7, 8),
        ];

        hashes.ShouldBe([964598108, 1036785514, 2063261318, 1884028294, -155465983]);
    }

    /// <summary>
    /// The states are those of a 32-bit xorshift by 13, 17 and 5. From seed 1 the first step gives
    /// 8193 and then 8193 ^ 262176 = 270369, which is index 0; index 2 is the third step. Zero
    /// shifted and combined stays zero.
    /// </summary>
    [Theory]
    [InlineData(1u, 0, 270369u)]
    [InlineData(1u, 2, 2647435461u)]
    [InlineData(0u, 5, 0u)]
    public void A_shot_has_the_same_random_state_whatever_was_asked_before(uint seed, int index, uint state)
    {
        using var cache = new DeterministicRandomCache();
        // Asking for index 3 first fills the cache beyond 0 and 2 but short of 5, so the rows
        // cover both looking back and going on.
        cache.GetRandom(seed, 3);

        cache.GetRandom(seed, index).State.ShouldBe(state);
    }

    [Fact]
    public void Peers_with_one_seed_shuffle_and_pull_alike_and_never_pull_what_weighs_nothing()
    {
        static List<int> Play()
        {
            using var peer = new TestApplication(new());
            var (order, bag, random) = (Enumerable.Range(0, 20).ToList(), new WeightedGrabBag<int>(), new Random(7));
            order.Shuffle(seed: 7);
            order.ForEach(variant => bag.Add(variant, weight: variant));
            // ToList makes the pulls happen here; left lazy, they would run after the check of
            // what remains in the bag. Variant 0 has weight 0, so after 19 pulls it is still
            // inside, the weight is 0 and no index can be drawn.
            var pulls = Enumerable.Range(0, 19).Select(_ => bag.PullRandomEntry(random)).ToList();
            (bag.GetRandomIndex(random), bag.Count, bag.AccumulatedWeight).ShouldBe((-1, 1, 0));
            return pulls;
        }

        Play().ShouldBe(Play());
        Play().ShouldBe(Enumerable.Range(1, 19), ignoreOrder: true);
    }

    /// <summary>
    /// Decimals depend on the unit: 1536 is 1.5KB and is rounded to 2KB, while 1.5GB keeps two
    /// places. The lowest long has no positive counterpart, so taking its absolute value would
    /// overflow; it is 2^63 / 2^60 = 8EB.
    /// </summary>
    [Theory]
    [InlineData(1023, "1023 B")]
    [InlineData(1536, "2KB")]
    [InlineData(-2048, "-2KB")]
    [InlineData(1048576, "1MB")]
    [InlineData(1610612736, "1.50GB")]
    [InlineData(long.MinValue, "-8.00000EB")]
    public void Byte_counts_are_readable(long bytes, string text) => ByteUtils.GetBytesReadable(bytes).ShouldBe(text);

    /// <summary>
    /// Flags without a value come out before the pairs, whatever their place in the line. A word
    /// that follows no flag is dropped, and of a repeated flag the last value stays.
    /// </summary>
    [Theory]
    [InlineData("prog -a b -c", "-c,-a,b")]
    [InlineData("-x", "-x")]
    [InlineData("prog value", "")]
    [InlineData("-a 1 -a 2", "-a,2")]
    public void A_command_line_is_flags_and_pairs(string line, string serialised) =>
        CommandLineArgs.FromString(line.Split(' ')).Serialize().ShouldBe(serialised);

    /// <summary>
    /// A trailing comma yields one more empty field. Quotes stay in the field, and of a doubled
    /// quote the second becomes a zero-width space, which keeps the length of the text as it was.
    /// </summary>
    [Theory]
    [InlineData("a,b,,c,", "a|b||c|")]
    [InlineData("", "")]
    [InlineData("a,\"b,c\", d ", "a|\"b,c\"|d")]
    [InlineData("\"say \"\"go\"\", now\",x", "\"say \"\u200Bgo\"\u200B, now\"|x")]
    public void A_text_is_split_outside_its_quotes(string text, string fields)
    {
        var segments = new List<ArraySegment<char>>();
        text.SplitToArraySegments([','], segments);

        // The blanks around d are removed by this Trim, so the test does not tell whether the
        // split itself leaves them in.
        Cysharp
            .Text.ZString.Join('|', segments.ConvertAll(segment => segment.Trim(char.IsWhiteSpace)))
            .ShouldBe(fields);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"Name\":\"Юлия 青山\"}")]
    public void Save_data_is_quoted_base64_of_gzip_of_marked_text(string text)
    {
        var stored = GzipUtils.ZipToBase64JsonString(text);
        using var gzip = new GZipStream(
            new MemoryStream(Convert.FromBase64String(stored.Trim('"'))),
            CompressionMode.Decompress
        );

        // The three bytes are the UTF-8 byte order mark, which is written even for an empty text.
        // Reading must take it off again, or the round trip below would not match.
        new BinaryReader(gzip).ReadBytes(3).ShouldBe([0xEF, 0xBB, 0xBF]);
        GzipUtils.UnzipFromBase64JsonString(stored).ShouldBe(text);
    }

    [Fact]
    public void A_gzip_bomb_is_refused_and_vectors_travel_as_message_pack()
    {
        // 17 << 20 is 17,825,792 spaces, which pack into very little; the refusal comes from
        // unpacking, not from packing.
        Should.Throw<InvalidDataException>(() => GzipUtils.Unzip(GzipUtils.Zip(new string(' ', 17 << 20))));

        var packed = MessagePackSerializer.Serialize(new[] { Vector3.One }, MessagePackOptions.SafeOptions);
        MessagePackSerializer.Deserialize<Vector3[]>(packed, MessagePackOptions.SafeOptions).ShouldBe([Vector3.One]);
    }

    /// <summary>
    /// Ranges that merely touch, such as 0 to 1 and 1 to 2, count as overlapping, and two equal
    /// ranges as Within and not as Encompasses.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 2, 3, Range.Comparison.Before)]
    [InlineData(0, 1, 1, 2, Range.Comparison.OverlapsStart)]
    [InlineData(1, 3, 0, 2, Range.Comparison.OverlapsEnd)]
    [InlineData(0, 3, 1, 2, Range.Comparison.Encompasses)]
    [InlineData(1, 2, 1, 2, Range.Comparison.Within)]
    public void Ranges_know_where_they_lie(
        float start,
        float end,
        float otherStart,
        float otherEnd,
        Range.Comparison place
    ) => new Range(start, end).CompareTo(new Range(otherStart, otherEnd)).ShouldBe(place);

    [Fact]
    public void Maths_helpers_hold_at_their_edges()
    {
        // Times before the first key or after the last take the value at that end, 5 or 9. At 2,
        // halfway between the keys at 1 and 3, a straight line would give 7; the 4 in the last
        // vector bends it to 7.5.
        var curve = new FastCurve(new Vector4(0, 1, 3, 4), new Vector4(5, 6, 8, 9), new Vector4(0, 4, 0, 0));
        // One delayer serves three rows, which run in the order written, so keep them in that
        // order.
        var delayer = new RenderDelayer();
        // The segments cross at (1, 1), so both nearest points are that point and onA.X + onB.Y is
        // 2.
        VectorMathUtils.GetNearestPointsOnLineSegments(
            new(0, 0),
            new(4, 4),
            new(0, 2),
            new(2, 0),
            out var onA,
            out var onB
        );
        (float Actual, float Expected)[] table =
        [
            (VectorMathUtils.ClampedUnlerp(2, 2, 2), 1),
            (VectorMathUtils.ClampedRemap(2, 2, 7, 9, 1), 7),
            (VectorMathUtils.GetDeltaToLine(new(0, 0), new(2, 0), new(3, 1)).X, -1),
            (onA.X + onB.Y, 2),
            (curve.Evaluate(-1), 5),
            (curve.Evaluate(2), 7.5f),
            (curve.Evaluate(9), 9),
            (new HermiteCubicSpline(new(1, 2), new(3, 4), new(5, 6), new(7, 8)).Sample(1).Y, 6),
            (delayer.GetRenderDelay(1.1f, 1), 0.2f),
            (delayer.GetRenderDelay(1.2f, 1.5f), 0),
            (delayer.GetRenderDelay(2, 2), 0.3f),
            (new SpatialPartition<int>(1, 0.5f).Quantize(new Vector3(0.25f, 0, 0)).X, 0),
            (new SpatialPartition<int>(1, 0.5f).Quantize(new Vector3(0.75f, 0, 0)).X, 2),
        ];

        // Some rows need their reason. An empty range gives 1 or 7 here instead of the NaN of 0/0.
        // The point (3, 1) lies past the end of its line, so the delta leads to (2, 0) and X is
        // -1. With cells of 0.5, 0.25 and 0.75 become 0.5 and 1.5, and halves round to the even
        // number, 0 and 2.
        table.Select(row => row.Actual).ShouldBe(table.Select(row => row.Expected), tolerance: 1e-5);
    }

    [Fact]
    public void Masks_hold_their_layers()
    {
        int[] neverHit =
        [
            LayerTable.IgnoreRaycast,
            DynamicCollider,
            ProjectilesTrigger,
            AICollider,
            NavMeshIslands,
            SectorProbe,
        ];
        // Builds the expected mask by exclusion: every bit is set but those of neverHit and of the
        // given layers. The last row lists what is included instead, which is how it can hold
        // AICollider although neverHit names it.
        int AllBut(params int[] layers) => ~LayerMask.Of([.. neverHit, .. layers]).Bits;
        (int Actual, int Expected)[] table =
        [
            (LayerMaskCache.BulletRaycastLayerMask, AllBut(Ragdoll, InvisibleWall, PlayerTrigger)),
            (LayerMaskCache.ExplosionLayerMask, AllBut(InvisibleWall, PlayerTrigger)),
            (LayerMaskCache.ItemSensorLayerMask, AllBut(Ragdoll, PlayerTrigger, Player)),
            (LayerMaskCache.InteractorLayerMask, AllBut(Ragdoll, IgnoreInteractor, InvisibleWall)),
            (LayerMaskCache.PointDetectorLayerMask, AllBut(Ragdoll, InvisibleWall, PlayerTrigger, Glass)),
            (LayerMaskCache.PlayerCollisionLayerMask, LayerMask.Of(0, InvisibleWall, Glass, AICollider).Bits),
        ];

        table.Select(row => row.Actual).ShouldBe(table.Select(row => row.Expected));
    }

    [Fact]
    public void Milestones_are_sorted_after_what_they_need_and_a_circle_is_refused()
    {
        var (heist, loadout, sorted) = (new Milestone("Heist"), new Milestone("Loadout"), new List<Milestone>());
        loadout.Needs.Add(heist);

        // Loadout is passed twice and must come out once, while heist is not passed at all and is
        // drawn in as something loadout needs.
        TopologicalSort.Sort([loadout, loadout], sorted);
        sorted.ShouldBe([heist, loadout]);

        // Closes the circle. The sort starts from heist, and that is the name the message must
        // give.
        heist.Needs.Add(loadout);
        Should
            .Throw<ArgumentException>(() => TopologicalSort.Sort([heist], []))
            .Message.ShouldBe("Cyclic dependency found: Heist");
    }

    private sealed class Milestone(string name) : IHaveDependencies<Milestone>
    {
        public List<Milestone> Needs { get; } = [];

        public IEnumerable<Milestone> GetDependencies() => Needs;

        /// <summary>
        /// The type defines no equality operator, so this compares references and two milestones of
        /// the same name stay distinct.
        /// </summary>
        public bool Equals(Milestone? other) => other == this;

        /// <summary>
        /// The message about a circle names the element by this text.
        /// </summary>
        public override string ToString() => name;
    }
}

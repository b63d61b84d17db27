/*
 * Lists the localisation keys of the tips on the loading screen, in one set for ordinary play and
 * one for contests, and gives them all the same duration.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Content;

namespace Content.App;

[Package("LoadingTips")]
internal static class LoadingTips
{
    private const int Seconds = 7;

    /// <summary>
    /// These do double duty: they open the ordinary list, and being in here is what marks a tip for
    /// new players.
    /// </summary>
    private static readonly string[] ForBeginners = ["TIP_MASK", "TIP_TWO_WAYS", "TIP_VAN", "TIP_REVIVE", "TIP_CROUCH"];
    private static readonly string[] ForLater =
    [
        "TIP_DRILL",
        "TIP_ROUNDS",
        "TIP_LULL",
        "TIP_WEIGHT",
        "TIP_GREED",
        "TIP_FLANKS",
        "TIP_NOISE",
        "TIP_SILENCED",
        "TIP_SPLIT",
    ];

    /// <summary>
    /// May repeat a key of the other lists, as TIP_CROUCH does, since contests have a list of their
    /// own.
    /// </summary>
    private static readonly string[] ForContests = ["TIP_CROUCH", "TIP_STEPS", "TIP_KILLER", "TIP_RELOAD", "TIP_STAY"];

    /// <summary>
    /// Joins 5 beginners' tips and 9 later ones into 14, of which only the first 5 have
    /// IncludeInFTUE set. Contest tips all have it, so a newcomer in a contest is not left without
    /// any.
    /// </summary>
    public static Entry<LoadingTipDataAsset> Tips { get; } =
        new(() =>
            new()
            {
                LoadingTipData =
                {
                    _tips =
                    [
                        .. ForBeginners
                            .Concat(ForLater)
                            .Select(key => new LoadingTipData.LoadingTip(key, Seconds, ForBeginners.Contains(key))),
                    ],
                    _contestTips = Array.ConvertAll(
                        ForContests,
                        key => new LoadingTipData.LoadingTip(key, Seconds, IncludeInFTUE: true)
                    ),
                },
            }
        );
}

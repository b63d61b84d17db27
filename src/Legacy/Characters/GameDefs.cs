/*
 * Keeps the settings of the match and works out which map comes next. The settings live in one
 * Match object that the current application hands out, so they belong to the application and not
 * to this static class. The mode is stored once, in ModeType; IsTutorial, IsCasual, IsRanked and
 * IsHorde are views of it, so setting one can change another. Both NextLevelToLoad methods read
 * the rotation from ServerSettingsData and only give an answer: they neither store it nor advance
 * RoundCounter.
 */
using Engine;
using Legacy.Online;

namespace Legacy.Characters;

public static class GameDefs
{
    /// <summary>What an application is about to play, or is playing.</summary>
    public static class GameMode
    {
        /// <summary>After so many rounds the rotation moves on.</summary>
        public const int ROUNDS_PER_MATCH = 2;

        public enum GameModeType
        {
            Casual = 0,
            Ranked = 1,
            Tutorial = 2,
            Horde = 3,
        }

        /// <summary>How eagerly content is loaded beside the game.</summary>
        public enum LoadingPriority
        {
            Low = 0,
            BelowNormal = 1,
            Normal = 2,
            High = 4,
        }

        public static string Region
        {
            get => Current.Region;
            set => Current.Region = value;
        }

        public static bool IsSidesSwitched => Current.m_SwitchSides;

        public static GameModeType ModeType
        {
            get => Current.ModeType;
            set => Current.ModeType = value;
        }

        /// <summary>Null before a level has been chosen.</summary>
        public static string? LevelToLoad
        {
            get => Current.LevelToLoad;
            set => Current.LevelToLoad = value;
        }

        public static int RoundCounter
        {
            get => Current.RoundCounter;
            set => Current.RoundCounter = value;
        }

        public static int MapIndex
        {
            get => Current.MapIndex;
            set => Current.MapIndex = value;
        }

        public static bool IsEasyCasual
        {
            get => Current.IsEasyCasual;
            set => Current.IsEasyCasual = value;
        }

        public static bool IsRookieGame
        {
            get => Current.RookieGame;
            set => Current.RookieGame = value;
        }

        public static bool IsArcadeGame
        {
            get => Current.IsArcadeGame;
            set => Current.IsArcadeGame = value;
        }

        public static bool AlwaysWin
        {
            get => Current.AlwaysWin;
            set => Current.AlwaysWin = value;
        }

        public static LoadingPriority ThreadPriority
        {
            get => Current.ThreadPriority;
            set => Current.ThreadPriority = value;
        }

        public static bool IsTutorial
        {
            get => ModeType == GameModeType.Tutorial;
            set => Choose(GameModeType.Tutorial, value, otherwise: GameModeType.Ranked);
        }

        public static bool IsCasual
        {
            get => ModeType == GameModeType.Casual;
            set => Choose(GameModeType.Casual, value, otherwise: GameModeType.Ranked);
        }

        /// <summary>
        /// Turning this off gives Casual, where the other three fall back to Ranked, since a mode
        /// cannot be its own way out.
        /// </summary>
        public static bool IsRanked
        {
            get => ModeType == GameModeType.Ranked;
            set => Choose(GameModeType.Ranked, value, otherwise: GameModeType.Casual);
        }

        public static bool IsHorde
        {
            get => ModeType == GameModeType.Horde;
            set => Choose(GameModeType.Horde, value, otherwise: GameModeType.Ranked);
        }

        /// <summary>The place of <see cref="LevelToLoad"/> in the rotation, or -1.</summary>
        public static int MapNameIndex => Maps.FindIndex(map => map.MapName == LevelToLoad);

        private static List<MapSelectionData> Maps => ServerSettingsData.MapRotationNames;

        private static Match Current => Application.Current.Facility<Match>();

        /// <summary>
        /// Flips the flag, as it has no setter; a second call brings the first state back.
        /// </summary>
        public static void SwitchSides() => Current.m_SwitchSides = !Current.m_SwitchSides;

        /// <summary>The map to play after that one: another once its rounds are over. Below 0 it is drawn by lot.</summary>
        public static string NextLevelToLoad(int inMapIndex)
        {
            // An index from 0 up is used as it stands. The rotation must hold at least one map, or
            // there is nothing to return.
            var index = inMapIndex < 0 ? Application.Current.Random.Range(0, Maps.Count) : inMapIndex;
            // With three maps and index 2, RoundCounter 3 leaves the index at 2, while 4 gives (2
            // + 1) % 3 = 0. A RoundCounter of 0 divides evenly too, so it also moves on by one.
            if (Maps.Count > 1 && RoundCounter % ROUNDS_PER_MATCH == 0)
            {
                index = (index + 1) % Maps.Count;
            }

            return Maps[index].MapName;
        }

        /// <summary>The place of the map after <see cref="LevelToLoad"/>, which counts as the first if it is unknown.</summary>
        public static int NextLevelToLoad()
        {
            // MapNameIndex is -1 for an unknown level; raised to 0, it gives 1, or 0 if the
            // rotation has a single map. With three maps, the last one, 2, gives 3 and wraps to 0.
            var next = Math.Max(MapNameIndex, 0) + 1;
            return next == Maps.Count ? 0 : next;
        }

        /// <summary>
        /// Clearing a flag that is not set must leave the mode alone: IsHorde = false keeps a
        /// Casual match Casual, but turns a Horde match into Ranked. IsHorde = true sets Horde from
        /// whatever mode was there.
        /// </summary>
        private static void Choose(GameModeType type, bool isChosen, GameModeType otherwise)
        {
            if (isChosen || ModeType == type)
            {
                ModeType = isChosen ? type : otherwise;
            }
        }

        private sealed class Match
        {
            public string Region = "EUWest";
            public bool m_SwitchSides;
            /// <summary>
            /// Starts as Casual, the zero value of its enum.
            /// </summary>
            public GameModeType ModeType;
            public string? LevelToLoad;
            public int RoundCounter;
            /// <summary>
            /// Below 0, so handing it to NextLevelToLoad before it has been set draws a map by lot.
            /// </summary>
            public int MapIndex = -1;
            public bool IsEasyCasual;
            public bool RookieGame;
            public bool IsArcadeGame;
            public bool AlwaysWin;
            public LoadingPriority ThreadPriority;
        }
    }
}

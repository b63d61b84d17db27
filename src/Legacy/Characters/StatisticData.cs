/*
 * Counts shots, loot, damage and spending in four groups that can be summed into totals. Adding
 * two statistics builds a new one and leaves both operands as they were. Each group finds its own
 * counters by reflection, so a new counter joins the sum without further code, but a new group
 * must be added to the operator by hand. Two MissionStatistic objects add up to a plain
 * StatisticData, without their times.
 */
using System.Reflection;

namespace Legacy.Characters;

/// <summary>Counts what happens in matches. Two of them can be added.</summary>
public class StatisticData
{
    public Shooting m_Shooting = new();
    public Other m_Other = new();
    public Player m_Player = new();
    public Shopping m_Shopping = new();

    public static StatisticData operator +(StatisticData left, StatisticData right) =>
        new()
        {
            m_Shooting = left.m_Shooting + right.m_Shooting,
            m_Other = left.m_Other + right.m_Other,
            m_Player = left.m_Player + right.m_Player,
            m_Shopping = left.m_Shopping + right.m_Shopping,
        };

    /// <summary>Counters that are added one by one.</summary>
    public abstract class Group<T>
        where T : Group<T>, new()
    {
        /// <summary>
        /// A static field of a generic class exists once for each T, so Shooting and Player have
        /// separate lists, each read once. Only public instance fields are found: a counter written
        /// as a property would be left out of the sum.
        /// </summary>
        private static readonly FieldInfo[] Counters = typeof(T).GetFields(BindingFlags.Public | BindingFlags.Instance);

        /// <summary>
        /// The operands are Group&lt;T&gt; because C# wants the containing type among an operator's
        /// parameters; the result is a T, so it fits the fields of StatisticData.
        /// </summary>
        public static T operator +(Group<T> left, Group<T> right)
        {
            var sum = new T();
            foreach (var counter in Counters)
            {
                // The cast to object keeps the two branches apart. Without it, the int branch
                // would be widened to float, and SetValue refuses a float for an int field.
                // DamageReceived 2.5 and 1 give the float 3.5, ShotsFired 3 and 4 the int 7. A
                // counter of another type, such as long, would fail at the cast to int.
                counter.SetValue(
                    sum,
                    counter.GetValue(left) is float value
                        ? (object)(value + (float)counter.GetValue(right)!)
                        : (int)counter.GetValue(left)! + (int)counter.GetValue(right)!
                );
            }

            return sum;
        }
    }

    /// <summary>What a player has hit.</summary>
    public sealed class Shooting : Group<Shooting>
    {
        public int ShotsFired;
        public int ShotsHit;
        public int EnemiesKilled;
        public int HeadShots;
        public int EnemiesKilledWithParalyzer;
        public int PistolKills;
        public int ShotgunKills;
        public int MachinegunKills;
        public int MeleeKills;
        public int HiTechKills;
        public int ArcheryKills;
        public int AssistKills;
        public int GorePieces;
        public int FullGorePieces;
        public int FleshReaverKilled;
        public int GoliathKilled;
        public int DroneKilled;
        public int NinjasKilled;
        public int SuperSoldiersKilled;
        public int HornetsKilled;
    }

    /// <summary>What he has found and used.</summary>
    public sealed class Other : Group<Other>
    {
        public int MoneyCollected;
        public int MoneyCollectedTotal;
        public int MoneyReward;
        public int CrystalReward;
        public int MoneyLooted;
        public int CrystalsLooted;
        /// <summary>
        /// Found and total counts are summed separately: 3 of 5 and 2 of 4 become 5 of 9, so work
        /// out a share from the sums instead of adding shares.
        /// </summary>
        public int LockersLooted;
        public int LockersTotal;
        public int TabletsCollected;
        public int TabletsTotal;
        public int OrbDestroyed;
        public int OrbTotal;
        public int HealChamberUsed;

        /// <summary>In seconds.</summary>
        public float PlayTime;
        public int LootCount;
    }

    /// <summary>How it went for him.</summary>
    public sealed class Player : Group<Player>
    {
        public float DamageReceived;
        public int ExperienceReceived;
        public int DeathCount;
        public int ReviveCount;
        public float TravelDistance;
        public float TravelDistanceCrouch;
    }

    /// <summary>What he has spent.</summary>
    public sealed class Shopping : Group<Shopping>
    {
        /// <summary>
        /// Money that comes in, unlike MoneySpent, so the fields of this group do not add up to an
        /// expense.
        /// </summary>
        public int MoneyFromSelling;
        public int MoneySpent;
        public int CrystalsSpent;
        public int CrystalsOnRevive;
        public int CreditsOnRevive;
        public int WeaponsBought;
        public int WeaponUpgradesBought;
        public int WeaponsUpgraded;
        public int AbilitiesUpgraded;
        public int GearBought;
        public int ImplantBought;
        public int CodexBought;
        public int BonusItemBought;
        public int AmmoTotalBought;
        public int CodexInstalled;
    }
}

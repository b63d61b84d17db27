/*
 * Names the heisters that a cosmetic lists as able to wear it.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>The playable identities.</summary>
public enum Heister
{
    Tavrin,
    Oskel,
    Benvar,
    Ludrik,
    Pemmer,
    Sarrow,
    Ithel,
    Quenby,
}

using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Makes its object's name the short id of a set piece.</summary>
public sealed class SetPieceHasShortID : HasShortId<SetPiece>;

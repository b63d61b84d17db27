/*
 * Adds no data to DataAsset and only gives such assets a type of their own.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class AttachmentRenderAssets : DataAsset;

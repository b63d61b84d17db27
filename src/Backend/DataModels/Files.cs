/*
 * Lists, uploads and deletes the files kept with an entity's profile. An upload takes three steps:
 * InitiateFileUploads gives a URL for each file, the caller PUTs the bytes there, and
 * FinalizeFileUploads with the same names makes them count. AbortFileUploads gives up an upload
 * that was begun. Every response carries the profile's version, which the next change can send
 * back.
 */
namespace Backend.DataModels;

[Operation("File/GetFiles")]
public sealed class GetFilesRequest : IRequest<GetFilesResponse>
{
    public EntityKey? Entity { get; set; }
}

public sealed class GetFilesResponse
{
    public EntityKey? Entity { get; set; }
    /// <summary>
    /// Keyed by file name, which the entry repeats in FileName.
    /// </summary>
    public Dictionary<string, GetFileMetadata> Metadata { get; set; } = [];
    public int ProfileVersion { get; set; }
}

[Operation("File/InitiateFileUploads")]
public sealed class InitiateFileUploadsRequest : IRequest<InitiateFileUploadsResponse>
{
    public EntityKey? Entity { get; set; }
    public List<string> FileNames { get; set; } = [];
    /// <summary>
    /// The version that the caller last saw, for instance from GetFiles; null sends no expectation.
    /// </summary>
    public int? ProfileVersion { get; set; }
}

public sealed class InitiateFileUploadsResponse
{
    public List<InitiateFileUploadMetadata> UploadDetails { get; set; } = [];
    public int ProfileVersion { get; set; }
}

[Operation("File/FinalizeFileUploads")]
public sealed class FinalizeFileUploadsRequest : IRequest<FinalizeFileUploadsResponse>
{
    public EntityKey? Entity { get; set; }
    /// <summary>
    /// The names given to InitiateFileUploads; the upload URLs are not sent back.
    /// </summary>
    public List<string> FileNames { get; set; } = [];
    public int? ProfileVersion { get; set; }
}

public sealed class FinalizeFileUploadsResponse
{
    public int ProfileVersion { get; set; }
}

[Operation("File/AbortFileUploads")]
public sealed class AbortFileUploadsRequest : IRequest<AbortFileUploadsResponse>
{
    public EntityKey? Entity { get; set; }
    /// <summary>
    /// Names uploads that were begun and not finalized. Files already stored are removed by
    /// DeleteFiles instead.
    /// </summary>
    public List<string> FileNames { get; set; } = [];
    public int? ProfileVersion { get; set; }
}

public sealed class AbortFileUploadsResponse
{
    public int ProfileVersion { get; set; }
}

[Operation("File/DeleteFiles")]
public sealed class DeleteFilesRequest : IRequest<DeleteFilesResponse>
{
    public EntityKey? Entity { get; set; }
    public List<string> FileNames { get; set; } = [];
    public int? ProfileVersion { get; set; }
}

public sealed class DeleteFilesResponse
{
    public int ProfileVersion { get; set; }
}

public sealed class GetFileMetadata
{
    public string FileName { get; set; } = "";

    /// <summary>For a plain GET; whoever has it may read the file.</summary>
    public string DownloadUrl { get; set; } = "";
    public int Size { get; set; }
}

public sealed class InitiateFileUploadMetadata
{
    public string FileName { get; set; } = "";

    /// <summary>For a plain PUT.</summary>
    public string UploadUrl { get; set; } = "";
}

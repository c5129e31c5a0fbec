/*
 * Asks the service for honors and grants them, with the outcome told through callbacks.
 * `HonorWall` is the shared entry point: it has `HonorWallOps` build the request, runs it with
 * `GenericResponseOps.Start` and lets `HandleResponse` choose between success and error. There is
 * no cache, so each call posts anew.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>A distinction that one player has earned.</summary>
public sealed class Honor
{
    public int Id;
    public string? Name;
    public string? Description;
    public string? SocialId;
    public string? PlayerName;
    public long UnlockedAt;
}

/// <summary>
/// The content of the answer is the list itself, with no object around it.
/// </summary>
public sealed class HonorWallResponse : List<Honor>;

sealed class HonorWallGrantRequest(int id) : SocialBaseData
{
    public readonly int id = id;
}

/// <summary>An answer that says nothing more than that it came.</summary>
public sealed class HonorWallGrantResponse;

/// <summary>Lists honors and grants them. Nothing is kept.</summary>
public sealed class HonorWall
{
    public static HonorWall Instance { get; } = new();

    readonly HonorWallOps ops = new();

    public void GetHonors(Action<HonorWallResponse?>? onSuccess, Action<string>? onError) =>
        GenericResponseOps.Start(
            ops.GetHonors(
                response => GenericResponseOps.HandleResponse(response, onSuccess, onError),
                onError
            )
        );

    /// <summary>
    /// The content of the answer is dropped; success alone is passed on, so `onSuccess` takes no
    /// argument.
    /// </summary>
    public void GrantHonor(int honorId, Action? onSuccess, Action<string>? onError) =>
        GenericResponseOps.Start(
            ops.GrantHonor(
                honorId,
                response =>
                    GenericResponseOps.HandleResponse(response, _ => onSuccess?.Invoke(), onError),
                onError
            )
        );
}

sealed class HonorWallOps : GenericResponseOps
{
    /// <summary>
    /// `onError` goes in twice, through `MessageTo` and as it is, so both kinds of failure end at
    /// the same callback.
    /// </summary>
    public IEnumerator<Wait?> GetHonors(
        Action<GenericResponse<HonorWallResponse>>? onResponse,
        Action<string>? onError
    ) => Post(Table.HonorWallEp, new SocialBaseData(), 0, onResponse, MessageTo(onError), onError);

    public IEnumerator<Wait?> GrantHonor(
        int honorId,
        Action<GenericResponse<HonorWallGrantResponse>>? onResponse,
        Action<string>? onError
    ) =>
        Post(
            Table.HonorWallGrantEp,
            new HonorWallGrantRequest(honorId),
            0,
            onResponse,
            MessageTo(onError),
            onError
        );
}

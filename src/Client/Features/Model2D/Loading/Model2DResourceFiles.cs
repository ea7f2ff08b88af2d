/*
 * Loads from one folder by path without extension, either handing over the result before returning
 * or giving back a wait that the caller must run.
 */
using System.Collections;

namespace Velmo;

/// <summary>Files that ship with the program, beside the record that names them.</summary>
internal sealed class Model2DResourceFiles(string folder, bool isAsync) : Model2DFiles(isAsync)
{
    public override object? Load<T>(string file, Action<T?> onLoaded) where T : class
    {
        // The request starts here, before the wait is first stepped, so a caller can start many
        // and wait afterwards.
        if (IsAsync) return Wait(Resources.LoadAsync<T>(NameOf(file)), onLoaded);
        onLoaded(Resources.Load<T>(NameOf(file)));
        return null;
    }

    public override string NameOf(string file) => $"{folder}/{Path.ChangeExtension(file, null)}";

    private static IEnumerator Wait<T>(LoadRequest<T> request, Action<T?> onLoaded) where T : class
    {
        yield return request;
        onLoaded(request.Result);
    }
}

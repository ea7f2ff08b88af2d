using System.ComponentModel;

namespace Velmo;

/// <summary>Options for developers, of which there is one set of each kind.</summary>
public abstract class DebugOptionBase<T> where T : DebugOptionBase<T>, new()
{
    public event PropertyChangedEventHandler? PropertyChanged;

    /// <summary>Made when somebody asks first.</summary>
    public static T Current => field ??= new T();

    /// <summary>Lets whoever shows the option know.</summary>
    public void OnPropertyChanged(string propertyName) => PropertyChanged?.Invoke(this, new PropertyChangedEventArgs(propertyName));
}

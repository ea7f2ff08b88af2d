using Velmo.Engine;

using var window = new Window("Velmo", 1600, 900);
using var game = new GameLoop(() => Window.Now);
window.Run(game);

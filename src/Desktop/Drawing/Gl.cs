/*
 * Looks up OpenGL entry points by name and keeps them in static function pointers, with helpers
 * for the jobs that take several calls: building a shader program, filling a texture, drawing into
 * an offscreen picture. Load must run once a context is current and before anything else here is
 * used, since the pointers are null until then. Only reflection assigns them, hence the silenced
 * warning about fields that are never set. The helpers change the context's bindings and leave
 * them changed.
 */
#pragma warning disable CS0649
using System.Runtime.InteropServices;
using System.Text;
using static SDL.SDL3;

namespace Trovanites.Desktop;

/// The OpenGL 3.3 functions in use, named as OpenGL names them but without "gl".
static unsafe class Gl
{
    /// <summary>
    /// The name with "gl" before it is the symbol that Load asks for, so a renamed field is no
    /// longer found. A new one must be public, because GetFields returns public fields only. No
    /// compiler checks the signature against the driver's.
    /// </summary>
    public static delegate* unmanaged<int, void> Enable, Disable, Clear, CompileShader, LinkProgram, UseProgram, BindVertexArray, EnableVertexAttribArray;
    public static delegate* unmanaged<int, int, void> BlendFunc, BindTexture, BindBuffer, AttachShader, BindFramebuffer, BindRenderbuffer;
    public static delegate* unmanaged<int, int, int, void> TexParameteri;
    public static delegate* unmanaged<int, int, float, void> TexParameterf;
    public static delegate* unmanaged<int, int, int, int, void> Viewport, Scissor, RenderbufferStorage, FramebufferRenderbuffer;
    public static delegate* unmanaged<float, float, float, float, void> ClearColor;
    public static delegate* unmanaged<int, int*, void> GenTextures, GenBuffers, GenVertexArrays, DeleteTextures, GetIntegerv, GenFramebuffers, GenRenderbuffers;
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> TexImage2D, TexSubImage2D;
    public static delegate* unmanaged<int, nint, void*, int, void> BufferData;
    public static delegate* unmanaged<int, int, int, byte, int, nint, void> VertexAttribPointer;
    public static delegate* unmanaged<int, int, int, nint, void> DrawElements;
    public static delegate* unmanaged<int> CreateProgram;
    public static delegate* unmanaged<void> Finish;
    public static delegate* unmanaged<int, int> CreateShader;
    public static delegate* unmanaged<int, int, byte**, int*, void> ShaderSource;
    public static delegate* unmanaged<int, int, int*, void> GetProgramiv;
    public static delegate* unmanaged<int, int, int*, byte*, void> GetProgramInfoLog;
    public static delegate* unmanaged<int, int, int, int, int, int, void*, void> ReadPixels;

    public const int Texture2D = 0x0DE1, Rgba = 0x1908, UnsignedByte = 0x1401, UnsignedInt = 0x1405, Float = 0x1406, Triangles = 4;
    public const int ArrayBuffer = 0x8892, ElementBuffer = 0x8893, StaticDraw = 0x88E4, StreamDraw = 0x88E0;
    public const int Blend = 0x0BE2, ScissorTest = 0x0C11, ColorBufferBit = 0x4000, One = 1, OneMinusSourceAlpha = 0x0303;
    const int MinFilter = 0x2801, MagFilter = 0x2800, WrapS = 0x2802, WrapT = 0x2803, MaxLevel = 0x813D, LodBias = 0x8501;
    const int Linear = 0x2601, LinearNearestLevel = 0x2701, ClampToEdge = 0x812F, Rgba8 = 0x8058, MaxTextureSize = 0x0D33;
    const int VertexShader = 0x8B31, FragmentShader = 0x8B30, LinkStatus = 0x8B82;
    const int Framebuffer = 0x8D40, Renderbuffer = 0x8D41, ColorAttachment = 0x8CE0;

    public static void Load()
    {
        // Skips the constants, which are literals. Clear becomes "glClear" with a zero byte, as
        // SDL reads a C string. A function that isn't there stops the start here, and not at its
        // first call through a null pointer.
        foreach (var f in typeof(Gl).GetFields().Where(f => !f.IsLiteral))
            fixed (byte* name = Encoding.ASCII.GetBytes($"gl{f.Name}\0"))
                f.SetValue(null, SDL_GL_GetProcAddress(name) is var p && p != 0 ? p : throw new EntryPointNotFoundException(f.Name));
    }

    /// <summary>
    /// Longest side in pixels that the driver takes, asked anew at each read, so the context must
    /// be current.
    /// </summary>
    public static int LargestTexture
    {
        get { int size; GetIntegerv(MaxTextureSize, &size); return size; }
    }

    /// <summary>
    /// A shader that doesn't compile can't be linked either, so the one check of LinkStatus covers
    /// both steps, and the exception carries the program's log.
    /// </summary>
    public static int Program(string vertex, string fragment)
    {
        int program = CreateProgram(), ok;
        foreach (var (type, source) in new[] { (VertexShader, vertex), (FragmentShader, fragment) })
        {
            int shader = CreateShader(type);
            // Null in place of the lengths makes OpenGL read up to the zero byte. It copies the
            // text, so the pin may end with this call.
            fixed (byte* text = Encoding.ASCII.GetBytes(source + "\0")) { byte* p = text; ShaderSource(shader, 1, &p, null); }
            CompileShader(shader);
            AttachShader(program, shader);
        }
        LinkProgram(program);
        GetProgramiv(program, LinkStatus, &ok);
        if (ok != 0) return program;
        byte* log = stackalloc byte[2000];
        GetProgramInfoLog(program, 2000, null, log);
        throw new InvalidOperationException($"The shader doesn't build: {Marshal.PtrToStringUTF8((nint)log)}");
    }

    /// `smaller` copies, each half as wide and high as the one before, keep thin lines whole in sprites drawn below half their size.
    public static int Texture(byte[] pixels, int width, int height, params ReadOnlySpan<byte[]> smaller)
    {
        int texture;
        GenTextures(1, &texture);
        BindTexture(Texture2D, texture);
        TexParameteri(Texture2D, MagFilter, Linear);
        // LinearNearestLevel picks one level and smooths within it. Linear alone reads level 0
        // only.
        TexParameteri(Texture2D, MinFilter, smaller.Length > 0 ? LinearNearestLevel : Linear);
        TexParameteri(Texture2D, WrapS, ClampToEdge);
        TexParameteri(Texture2D, WrapT, ClampToEdge);
        // Without this limit OpenGL expects levels down to 1x1 and takes the texture for
        // incomplete when it filters between fewer.
        TexParameteri(Texture2D, MaxLevel, smaller.Length);
        // The nearest level would change at about 0.71 of full size. Half a level less moves that
        // to 0.5, so level 1 serves only what is drawn smaller than its own size.
        if (smaller.Length > 0) TexParameterf(Texture2D, LodBias, -0.5f);
        Send(pixels, width, height, 0);
        // Each copy must have exactly the halved size, rounded down: for 300x200 the first is
        // 150x100, the second 75x50.
        for (int level = 1; level <= smaller.Length; level++) Send(smaller[level - 1], width >> level, height >> level, level);
        return texture;
    }

    /// <summary>
    /// Fills a level of the texture bound just now. The array needs width * height * 4 bytes, since
    /// OpenGL reads through the bare pointer and knows no length.
    /// </summary>
    static void Send(byte[] pixels, int width, int height, int level)
    {
        fixed (byte* p = pixels) TexImage2D(Texture2D, level, Rgba8, width, height, 0, Rgba, UnsignedByte, p);
    }

    /// From now on into a picture of this size, and not into the window.
    public static void DrawAside(int width, int height)
    {
        int frame, picture;
        GenFramebuffers(1, &frame);
        GenRenderbuffers(1, &picture);
        // This target binds for drawing and for reading, so ReadPixels takes from the picture,
        // too.
        BindFramebuffer(Framebuffer, frame);
        BindRenderbuffer(Renderbuffer, picture);
        RenderbufferStorage(Renderbuffer, Rgba8, width, height);
        FramebufferRenderbuffer(Framebuffer, ColorAttachment, Renderbuffer, picture);
    }

    /// <summary>
    /// OpenGL ignores 0. A page that keeps a deleted number must be set back to 0, or QuadDrawer
    /// won't send it again.
    /// </summary>
    public static void Delete(int texture) => DeleteTextures(1, &texture);
}
